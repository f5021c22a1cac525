"""The game's vocabulary: the names that levels, items, bundles and texts are written in.

The positions in the lists are the numbers that stand in tables and saved records: append, never reorder.
"""

# Item categories, numbered from 0. "None" is 27, not the last.
CATEGORIES = """
    Dress Top Bottom Shoes Bag Hair Accessory Beach Jewellery Prop Eyes Lips BG Skintone Face Wheelchair
    Crown Companion InnerwearTop InnerwearBottom Furniture Undergarment Pet BodyArt Effects Music Groom
    None Outerwear Vehicle Food Jumpsuit Trail Eyeliner Eyelashes EyeColor Contour Blush Highlighter
    Freckles Filters Handbag AI2DStylist MYDDress MYDSleeve MYDTrail MYDCutout MYDDraping MYDCollar
    MYDSticker MYDBelt MYDPattern Rudedizaface Ring
""".split()

# Themes, numbered from 0.
THEMES = """
    Fantasy Bohemian Vintage Modern Prewedding Sporty Destination Bridaltrends Springromance
    Makeuptrends Wondersofnature Botw Loveislove Unitedinlove Summeroflove Shop SpecialEvents
    Timelessweddings Lovelikemovies Lovestory Thebachelorette Fallinlove Bridal Destinationtwo
    Bridalfallmakeup Halloweenweddings Newagebrides Engagement Thanksgivingtoast Vintagevows
    Celebrityweddings Amagicalchristmas Tonewbeginnings Winterromance Thecapricornbride Celebratinglove
    Boldandbeautiful Womensdayspecial Thepisceanbride Theariesbride Thegeminibride Thecancerianbride
    Bridalbash Theleobride Destinationthree Aroyalwedding Thevirgobride Savethedate Lovelikemoviestwo
    Fallbridalbeauty Thelibrabride Dreamyweddings Bachelorettebash Petaldreams Vampireslovestory
    Enchantedhalloween Greekweddings Cinematicromance Thescorpiobride Bridesthanksgiving
    Thanksgivingvows Thesagittariusbride Christmassweethearts Christmasidos Newyearseverafter
    Aromanticnewyear Theaquariuswedding Chasingforever Carnivaloflove Cherryblossomromance
    Thetauruswedding Springtimefantasy Lightsloveaction Evergreenbrides Retroinlove Aroyalteaparty
    Hennaandhearts Lastkissofsummer Masquerademagic Cosmiclove Fairydreams Afallcarnival Thediscobride
    Sistersoiree Weddingplanner Foreverinfall Loveinfullbloom Regalinlove Thegoldenbash Promiseofforever
    Decodreams Writteninthestars Abridalchristmas Winterweddingglam Asafaribachelorette Thebridalsalon
    Makeup Wedindreamland Theglamplanner Thevowrenewal Vowsbythenile Afrostedfairytale Makeyourdress
    Royaltransformation Bosstobridesmaid Bridezilla Shesaidyes Thefirstdance Princessweddings
    Teacupsandties Serenadeandsoulmates Foeverintheparade
""".split()

# Models that can be dressed, numbered from 0.
MODELS = """
    brd_a brd_b brd_c bms_a bms_b fg_a fg_b mob_a brdxl_a grm_a grm_b grm_c gms_a gms_b bms_c brdm_a
    bmsxl_a brdtur_a brdbra_a brdmex_a brdind_a brd_d gay_a mobt_a brd_e brdp_a brd_f brd_g bms_d brd_h
    bms_e brd_i brd_wh brd_j brdm_b brdm_c brd_k brd_l brd_m brd_n brd_o grm_d brdind_b brd_k_groom
    brdbra_a_groom brdm_a_groom bms_a_groom
""".split()

# Languages of the text tables, in column order.
LANGUAGES = """
    English French Italian Spanish Portuguese German Indonesian Russian Turkish Japanese Mandarin
    TraditionalChinese Dutch Finnish Swedish Vietnamese Arabic Thai Norwegian Korean Ukrainian Kazakh
    MalayBahasa Filipino Romanian Polish
""".split()

# Canvases that a level may offer.
LEVEL_CANVASES = """
    accessory bag bg bottom dress eyes hair jewellery lips prop shoes skintone top face swim wheelchair
    crown companion furniture undergarment pet bodyart effects music groom outerwear vehicle food
    jumpsuit trail eyeliner eyelashes eyecolor contour blush highlighter freckles filters handbag
    myddress mydsleeve mydtrail mydcutout myddraping mydcollar mydsticker mydbelt mydpattern
    rudedizaface ring
""".split()

# Themes that a level may name.
LEVEL_THEMES = set(THEMES) - {"Sporty", "Shop", "SpecialEvents", "Makeup"} | {"Vineyardvows"}

# Categories that have no inventory, no layout table and no canvas of their own.
WITHOUT_ITEMS = {"None", "AI2DStylist"}


def text_of(category):
    """The lower-case word that begins the item ids of a category ("Beach" is "swim")."""
    return "swim" if category == "Beach" else category.lower()


# Word of the item ids -> category name, and category name -> number.
CATEGORY_OF = {text_of(name): name for name in CATEGORIES if name not in WITHOUT_ITEMS}
NUMBER_OF = {name: number for number, name in enumerate(CATEGORIES)}

# Places on the figure that have a slot of their own. Anything else lands on the body or the neck.
PLACEMENTS = {
    "accessory": """
        body head wings head_wings head_neck face eyes neck hand waist legs right_hand left_hand brooch
        tattoos head_hand hand_leg blank
    """.split(),
    "jewellery": """
        neck ears left_hand right_hand right_finger left_finger fingers neck_ear piercing neck_ear_head hand
        right_hand_left_finger right_hand_left_finger_left_hand left_finger_left_hand blank
    """.split(),
    "rudedizaface": ["eyes", "lips", "hair"],
}

# Canvases that the player must fill before a look counts as done.
MANDATORY = ["swim", "dress", "top", "bottom", "shoes", "jumpsuit", "myddress"]

COIN, DIAMOND = 0, 1
