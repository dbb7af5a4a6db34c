// Colours are written as everywhere in the client: "#RRGGBB", or "#AARRGGBB" with the opacity first.

const NAMED = { transparent: "#00000000", white: "#FFFFFF", black: "#000000" };
const clamp = share => Math.max(0, Math.min(1, share));

/** Its parts r, g, b and a, from 0 to 1. */
function color(written) {
    if (typeof written?.r === "number") return written;
    const text = String(NAMED[written] ?? written);
    if (/^rgba?\(/.test(text)) {
        const [r, g, b, a = 1] = text
            .slice(text.indexOf("(") + 1, -1)
            .split(",")
            .map(Number);
        return { r: r / 255, g: g / 255, b: b / 255, a };
    }
    if (!/^#([0-9a-f]{3}|[0-9a-f]{6}|[0-9a-f]{8})$/i.test(text)) throw new Error(`${text} is no colour`);
    const digits = text.length === 4 ? text.slice(1).replace(/./g, "$&$&") : text.slice(1);
    const [a, r, g, b] = digits
        .padStart(8, "F")
        .match(/../g)
        .map(pair => parseInt(pair, 16) / 255);
    return { r, g, b, a };
}
/** From parts between 0 and 1, as the canvas reads it. */
function rgba(r, g, b, a = 1) {
    return `rgba(${[r, g, b].map(part => Math.round(clamp(part) * 255))},${clamp(a).toFixed(4)})`;
}
function alpha(written, opacity = color(written).a) {
    const { r, g, b } = color(written);
    return rgba(r, g, b, opacity);
}
/** The first colour seen through the second. */
function tint(below, above) {
    const [p, q] = [color(below), color(above)];
    const [r, g, b] = ["r", "g", "b"].map(part => q[part] * q.a + p[part] * (1 - q.a));
    return rgba(r, g, b, q.a + p.a * (1 - q.a));
}
function mix(from, to, share) {
    return tint(from, alpha(to, share));
}
/** The colour at a share of the way through a list. */
function ramp(colors, share) {
    const place = Math.min(0.999, clamp(share)) * (colors.length - 1);
    return mix(colors[Math.floor(place)], colors[Math.floor(place) + 1], place % 1);
}
/** What can't get brighter gets paler. */
function lighter(written, factor = 1.5) {
    const { r, g, b, a } = color(written);
    const high = Math.max(r, g, b),
        range = high - Math.min(r, g, b);
    const value = Math.min(1, high * factor);
    const saturation = range && Math.max(0, range / high - (high * factor - value));
    const [R, G, B] = [r, g, b].map(part => value * (1 - (range && (saturation * (high - part)) / range)));
    return rgba(R, G, B, a);
}
function darker(written, factor = 2) {
    return lighter(written, 1 / factor);
}

const GOLD = ["#FFF6C9", "#FFC43A", "#C96A08"];
const GOLD_ROD = [
    [0, "#B85E04"],
    [0.22, "#FFF3B8"],
    [0.5, "#FFC43A"],
    [1, "#9A4A04"],
];
const RAINBOW = ["#FF5C7A", "#FFA53A", "#FFE65A", "#4FE39A", "#3FC4FF", "#6A7BFF", "#B45CF5", "#FF6AC8"];

module.exports = { color, rgba, alpha, tint, mix, ramp, lighter, darker, GOLD, GOLD_ROD, RAINBOW };
