"""Puts small pictures together on pages."""
from PIL import Image

# Every device can hold a texture of this size.
PAGE = 2048
GAP = 2


def place(sizes):
    """Finds a page and a place for each (width, height): (page, x, y), and the size of each page.

    Shelves, tallest pictures first: simple, and nearly as tight as cleverer ways for pictures of like sizes.
    """
    places, pages, shelf = {}, [], None
    for index in sorted(range(len(sizes)), key=lambda i: (-sizes[i][1], -sizes[i][0], i)):
        width, height = sizes[index]
        if not shelf or shelf["x"] + width > PAGE:
            top = shelf["top"] + shelf["height"] + GAP if shelf else 0
            if not shelf or top + height > PAGE:
                pages.append([0, 0])
                top = 0
            shelf = {"x": 0, "top": top, "height": height}
        places[index] = len(pages) - 1, shelf["x"], shelf["top"]
        page = pages[-1]
        page[:] = max(page[0], shelf["x"] + width), max(page[1], shelf["top"] + height)
        shelf["x"] += width + GAP
    return [places[i] for i in range(len(sizes))], pages


def paint(pictures):
    """The pages with the pictures on them, and each picture's (page, x, y)."""
    places, sizes = place([picture.size for picture in pictures])
    pages = [Image.new("RGBA", tuple(size)) for size in sizes]
    for picture, (page, x, y) in zip(pictures, places):
        pages[page].paste(picture, (x, y))
    return pages, places
