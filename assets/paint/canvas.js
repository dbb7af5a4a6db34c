// The sheet that all brushes paint on, and what is put on it whole: kit pictures, letters, layers.

const fs = require("node:fs");
const path = require("node:path");
const { createCanvas, loadImage, GlobalFonts, Path2D } = require("@napi-rs/canvas");
const { alpha } = require("./colors");
const { sow } = require("./numbers");

const PACKAGES = path.join(__dirname, "../node_modules");
/** A backdrop reaches this far beyond 16:9 on both sides, which makes it 21:9. */
const MARGIN = 200;

let sheet; // { context, density, width, height }
let fillRule, svgPath;
const kitPictures = new Map();

function readingColors(gradient) {
    const add = gradient.addColorStop.bind(gradient);
    gradient.addColorStop = (place, color) => add(Math.max(0, Math.min(1, place)), alpha(color));
    return gradient;
}

// Where Qt's canvas differs from the web's, this one follows Qt's.
const likeQt = {
    reset() {},
    beginPath() {
        svgPath = null;
        sheet.context.beginPath();
    },
    fill() {
        svgPath ? sheet.context.fill(svgPath, fillRule) : sheet.context.fill(fillRule);
    },
    clip() {
        svgPath ? sheet.context.clip(svgPath, fillRule) : sheet.context.clip(fillRule);
    },
    stroke() {
        svgPath ? sheet.context.stroke(svgPath) : sheet.context.stroke();
    },
    roundedRect(left, top, width, height, radius) {
        sheet.context.roundRect(left, top, width, height, Math.max(0, radius));
    },
    ellipse(left, top, width, height) {
        const [cx, cy, rx, ry] = [left + width / 2, top + height / 2, Math.abs(width / 2), Math.abs(height / 2)];
        sheet.context.moveTo(cx + rx, cy);
        sheet.context.ellipse(cx, cy, rx, ry, 0, 0, Math.PI * 2);
        sheet.context.closePath();
    },
    createLinearGradient: (...line) => readingColors(sheet.context.createLinearGradient(...line)),
    createRadialGradient: (...circles) => readingColors(sheet.context.createRadialGradient(...circles)),
    createConicalGradient(cx, cy, angle) {
        const gradient = readingColors(sheet.context.createConicGradient(-angle, cx, cy));
        const clockwise = gradient.addColorStop;
        gradient.addColorStop = (place, color) => clockwise(1 - place, color);
        return gradient;
    },
};

/** The 2D context of the picture that is being painted, in units. */
const x = new Proxy(
    {},
    {
        get(_, name) {
            const member = likeQt[name] ?? sheet.context[name];
            return typeof member === "function" ? member.bind(sheet.context) : member;
        },
        set(_, name, value) {
            const isColor = /Style$|Color$/.test(name) && !value?.addColorStop;
            if (name === "fillRule") fillRule = value;
            else if (name === "path") svgPath = new Path2D(value);
            else sheet.context[name] = isColor ? alpha(value) : value;
            return true;
        },
    },
);

function paintOn(canvas, transform, draw) {
    const below = sheet.context;
    sheet.context = canvas.getContext("2d");
    sheet.context.setTransform(...transform);
    x.lineJoin = x.lineCap = "round";
    draw(x, sheet.width, sheet.height);
    sheet.context = below;
    return canvas;
}

function applyEffects({ opacity = 1, blur, hue, grey, shadow }) {
    const filters = [blur && `blur(${blur * sheet.density}px)`, hue && `hue-rotate(${hue}deg)`, grey && "grayscale(1)"];
    x.filter = filters.filter(Boolean).join(" ") || "none";
    x.globalAlpha *= opacity;
    if (shadow) {
        x.shadowColor = "#800A0228";
        x.shadowOffsetY = shadow * sheet.density;
        x.shadowBlur = 2 * shadow * sheet.density;
    }
}

function tinted(picture, color) {
    if (!color) return picture;
    const canvas = createCanvas(picture.width, picture.height),
        context = canvas.getContext("2d");
    context.drawImage(picture, 0, 0);
    context.globalCompositeOperation = "source-atop";
    context.fillStyle = alpha(color);
    context.fillRect(0, 0, picture.width, picture.height);
    return canvas;
}

/** What is drawn inside gets its effects as a whole: opacity, blur, shadow (units), hue (degrees), grey, tint. */
function layer(effects, draw) {
    const { a, b, c, d, e, f } = x.getTransform();
    const canvas = paintOn(createCanvas(x.canvas.width, x.canvas.height), [a, b, c, d, e, f], draw);
    x.save();
    x.resetTransform();
    applyEffects(effects);
    x.drawImage(tinted(canvas, effects.tint), 0, 0);
    x.restore();
}

/** A picture of the kit by its middle. Beside the effects of a layer it takes turn (degrees) and flip. */
function kit(code, cx, cy, size, effects = {}) {
    if (!kitPictures.get(code)) {
        kitPictures.set(code, null);
        return;
    }
    x.save();
    x.translate(cx, cy);
    x.rotate(((effects.turn ?? 0) * Math.PI) / 180);
    x.scale(effects.flip ? -1 : 1, 1);
    x.imageSmoothingQuality = "high";
    applyEffects(effects);
    x.drawImage(tinted(kitPictures.get(code), effects.tint), -size / 2, -size / 2, size, size);
    x.restore();
}

/** Numbers and signs by their middle. Words are translated, and so never part of a picture. */
function text(letters, cx, cy, size, style, { font = "Lilita One", edge, edgeWidth = size * 0.15 } = {}) {
    x.save();
    x.font = `${size}px "${font}"`;
    x.textAlign = "center";
    const baseline = cy + x.measureText("0").actualBoundingBoxAscent / 2;
    if (edge) {
        x.strokeStyle = edge;
        x.lineWidth = 2 * edgeWidth;
        x.strokeText(String(letters), cx, baseline);
    }
    x.fillStyle = style;
    x.fillText(String(letters), cx, baseline);
    x.restore();
}

/** Cuts round corners into all that is painted so far. */
function corners(radius) {
    x.save();
    x.globalCompositeOperation = "destination-out";
    x.beginPath();
    x.rect(-2, -2, sheet.width + 4, sheet.height + 4);
    x.roundedRect(0, 0, sheet.width, sheet.height, radius);
    x.fillStyle = "black";
    sheet.context.fill("evenodd");
    x.restore();
}

function loadFonts() {
    const fonts = {
        "Lilita One": "lilita-one/400Regular/LilitaOne_400Regular.ttf",
        "Nunito ExtraBold": "nunito/800ExtraBold/Nunito_800ExtraBold.ttf",
        "Nunito Black": "nunito/900Black/Nunito_900Black.ttf",
        "Titan One": "titan-one/400Regular/TitanOne_400Regular.ttf",
    };
    for (const [family, file] of Object.entries(fonts))
        GlobalFonts.registerFromPath(path.join(PACKAGES, "@expo-google-fonts", file), family);
    for (const name of fs.readdirSync(path.join(PACKAGES, "@fontsource"))) {
        const folder = path.join(PACKAGES, "@fontsource", name, "files");
        const file = fs
            .readdirSync(folder)
            .filter(entry => /-latin-\d+-normal\.woff2$/.test(entry))
            .sort()
            .pop();
        const family = name.replaceAll("-", " ").replace(/\b./g, letter => letter.toUpperCase());
        GlobalFonts.registerFromPath(path.join(folder, file), family);
    }
}
loadFonts();

class Picture {
    constructor(width, height, draw, { density = 2, left = 0, top = 0, finish } = {}) {
        Object.assign(this, { width, height, draw, density, left, top, finish });
    }

    /** Kit pictures load in the background: the first attempt tells which are wanted. */
    async paint() {
        const { width, height, density, left, top } = this;
        sheet = { density, width, height };
        fillRule = "nonzero";
        svgPath = null;
        sow(1);
        const canvas = createCanvas(Math.round(width * density), Math.round(height * density));
        paintOn(canvas, [density, 0, 0, density, -left * density, -top * density], this.draw);
        const wanted = [...kitPictures.keys()].filter(code => !kitPictures.get(code));
        for (const code of wanted) {
            const file = path.join(PACKAGES, "@lobehub/fluent-emoji-3d/assets", `${code}.webp`);
            kitPictures.set(code, await loadImage(fs.readFileSync(file)));
        }
        return wanted.length ? this.paint() : (this.finish?.(canvas) ?? canvas);
    }
}

/** Its size is in units. left and top say where its corner lies in the drawing, density how many pixels a unit has. */
function picture(width, height, draw, options) {
    return new Picture(width, height, draw, options);
}

/** The world of a screen, drawn from 0 to 1280. Its edges are mirrored outwards, unless it is wide: drawn to there. */
function backdrop(draw, { wide = false } = {}) {
    const density = 1.5;
    const mirrorEdges = middle => {
        const margin = MARGIN * density;
        const canvas = createCanvas(middle.width, middle.height),
            context = canvas.getContext("2d");
        const inner = [margin, 0, middle.width - 2 * margin, middle.height];
        context.drawImage(middle, ...inner, ...inner);
        for (const edge of [margin, middle.width - margin]) {
            context.setTransform(-1, 0, 0, 1, 2 * edge, 0);
            context.drawImage(middle, ...inner, ...inner);
        }
        return canvas;
    };
    const options = { density, left: -MARGIN, finish: wide ? undefined : mirrorEdges };
    return new Picture(1280 + 2 * MARGIN, 720, context => draw(context, 1280, 720), options);
}

module.exports = { x, Picture, picture, backdrop, layer, kit, text, corners, LEFT: -MARGIN, RIGHT: 1280 + MARGIN };
