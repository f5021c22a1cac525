"""The renderer of SVG, as a library: to start its program and to unpack its picture takes longer than most drawings.

Only workers() call it. It has a thread of its own, which a process that is split off later would lack.
"""
import ctypes
import os
from functools import lru_cache

import numpy
from PIL import Image

MMAP_THRESHOLD, TRIM_THRESHOLD = -3, -1  # of mallopt


class Box(ctypes.Structure):
    _fields_ = [(name, ctypes.c_double) for name in ("x", "y", "width", "height")]


class Failure(ctypes.Structure):
    _fields_ = [("domain", ctypes.c_uint32), ("code", ctypes.c_int), ("message", ctypes.c_char_p)]


@lru_cache(maxsize=None)
def libraries():
    """librsvg, cairo and gobject, which come with the package of rsvg-convert."""
    os.environ["RAYON_NUM_THREADS"] = "1"  # the workers fill the cores already
    # Memory that is handed back after one blur would only have to be fetched again for the next.
    for setting in MMAP_THRESHOLD, TRIM_THRESHOLD:
        ctypes.CDLL(None).mallopt(setting, 2**30)
    svg, cairo, objects = (ctypes.CDLL(f"lib{name}")
                           for name in ("rsvg-2.so.2", "cairo.so.2", "gobject-2.0.so.0"))
    pointer, error = ctypes.c_void_p, ctypes.POINTER(ctypes.POINTER(Failure))
    for call, gives, *takes in (
        (svg.rsvg_handle_new_from_data, pointer, ctypes.c_char_p, ctypes.c_size_t, error),
        (svg.rsvg_handle_render_document, ctypes.c_int, pointer, pointer, ctypes.POINTER(Box), error),
        (cairo.cairo_image_surface_create, pointer, ctypes.c_int, ctypes.c_int, ctypes.c_int),
        (cairo.cairo_image_surface_get_data, pointer, pointer),
        (cairo.cairo_image_surface_get_stride, ctypes.c_int, pointer),
        (cairo.cairo_create, pointer, pointer),
        (cairo.cairo_destroy, None, pointer),
        (cairo.cairo_surface_flush, None, pointer),
        (cairo.cairo_surface_destroy, None, pointer),
        (objects.g_object_unref, None, pointer),
    ):
        call.restype, call.argtypes = gives, takes
    return svg, cairo, objects


def raster(markup, width, height):
    """The pixels of an SVG of this size."""
    svg, cairo, objects = libraries()
    data, error = markup.encode(), ctypes.POINTER(Failure)()
    drawing = svg.rsvg_handle_new_from_data(data, len(data), ctypes.byref(error))
    if not drawing:
        raise ValueError(error.contents.message.decode())
    surface = cairo.cairo_image_surface_create(0, width, height)
    pen = cairo.cairo_create(surface)
    try:
        if not svg.rsvg_handle_render_document(drawing, pen, Box(0, 0, width, height), ctypes.byref(error)):
            raise ValueError(error.contents.message.decode())
        cairo.cairo_surface_flush(surface)
        stride = cairo.cairo_image_surface_get_stride(surface)
        pixels = ctypes.string_at(cairo.cairo_image_surface_get_data(surface), stride * height)
    finally:
        cairo.cairo_destroy(pen)
        cairo.cairo_surface_destroy(surface)
        objects.g_object_unref(drawing)
    return Image.fromarray(straight(
        numpy.frombuffer(pixels, "u1").reshape(height, stride // 4, 4)[:, :width]))


def straight(pixels):
    """Blue, green, red and alpha, multiplied, as red, green, blue and alpha that are not."""
    out = pixels[..., [2, 1, 0, 3]]
    sheer = (out[..., 3] > 0) & (out[..., 3] < 255)
    colour, alpha = out[sheer].astype("u2")[:, :3], out[sheer].astype("u2")[:, 3:]
    out[sheer, :3] = (colour * 255 + alpha // 2) // alpha
    return out
