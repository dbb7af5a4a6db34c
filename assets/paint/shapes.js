// Gradients and shapes. A shape is filled with its style, stroked when a width follows, and only laid as a path
// without either. Points are [x, y, x, y] or [[x, y], [x, y]].

const { x } = require("./canvas");

/** Colours lie evenly, unless one is [place, colour] or the places follow in a list. */
function stops(gradient, colors, places) {
    colors.forEach((entry, i) =>
        Array.isArray(entry)
            ? gradient.addColorStop(...entry)
            : gradient.addColorStop(places?.[i] ?? i / Math.max(1, colors.length - 1), entry),
    );
    return gradient;
}

function lin(x0, y0, x1, y1, colors, places) {
    return stops(x.createLinearGradient(x0, y0, x1, y1), colors, places);
}

function down(y0, y1, colors, places) {
    return lin(0, y0, 0, y1, colors, places);
}

function across(x0, x1, colors, places) {
    return lin(x0, 0, x1, 0, colors, places);
}

function halo(cx, cy, inner, outer, colors, places) {
    return stops(x.createRadialGradient(cx, cy, inner, cx, cy, outer), colors, places);
}

function rad(cx, cy, r, colors, places) {
    return halo(cx, cy, 0, r, colors, places);
}

function gold(y0, y1) {
    return down(y0, y1, ["#FFF6C9", [0.3, "#FFD25A"], [0.62, "#F2A01E"], "#B85E04"]);
}

function brass(y0, y1) {
    return down(y0, y1, ["#FBE3A6", [0.3, "#E2AC55"], [0.65, "#B97A2E"], "#7C4519"]);
}

function fill(style) {
    if (!style) return;
    x.fillStyle = style;
    x.fill();
}

function stroke(style, width) {
    x.strokeStyle = style;
    x.lineWidth = width;
    x.stroke();
}

function finish(style, width) {
    width ? stroke(style, width) : fill(style);
}

function rect(left, top, w, h, style) {
    x.fillStyle = style;
    x.fillRect(left, top, w, h);
}

function box(left, top, w, h, radius, style, width) {
    x.beginPath();
    x.roundedRect(left, top, w, h, radius || 0);
    finish(style, width);
}

function oval(cx, cy, rx, ry, style, width) {
    x.beginPath();
    x.ellipse(cx - rx, cy - ry, rx * 2, ry * 2);
    finish(style, width);
}

function disc(cx, cy, r, style, width) {
    oval(cx, cy, r, r, style, width);
}

function arc(cx, cy, r, from, to, style, width) {
    x.beginPath();
    x.arc(cx, cy, r, from, to);
    finish(style, width);
}

function trace(points, closed) {
    const flat = points.flatMap(point => (Array.isArray(point) ? point.slice(0, 2) : point));
    x.beginPath();
    x.moveTo(flat[0], flat[1]);
    for (let i = 2; i < flat.length; i += 2) x.lineTo(flat[i], flat[i + 1]);
    if (closed) x.closePath();
}

function poly(points, style, width) {
    trace(points, true);
    finish(style, width);
}

function line(points, style, width) {
    trace(points);
    finish(style, width);
}

/** A point, then steps: two numbers are a line, four a quadratic curve, six a cubic one. */
function outline([start, ...steps], style, width) {
    x.beginPath();
    x.moveTo(...start);
    for (const step of steps) x[{ 2: "lineTo", 4: "quadraticCurveTo", 6: "bezierCurveTo" }[step.length]](...step);
    if (!width) x.closePath();
    finish(style, width);
}

function svg(path, style, width) {
    x.beginPath();
    x.path = path;
    finish(style, width);
}

/** A point, then six numbers for each cubic curve. */
function curve(numbers, style) {
    x.beginPath();
    x.moveTo(numbers[0], numbers[1]);
    for (let i = 2; i < numbers.length; i += 6)
        x.bezierCurveTo(numbers[i], numbers[i + 1], numbers[i + 2], numbers[i + 3], numbers[i + 4], numbers[i + 5]);
    if (style) {
        x.closePath();
        fill(style);
    }
}

function star(cx, cy, r, inner, points, style) {
    const corners = [];
    for (let i = 0; i < points * 2; i++) {
        const t = -Math.PI / 2 + (i * Math.PI) / points,
            q = i % 2 ? r * inner : r;
        corners.push(cx + Math.cos(t) * q, cy + Math.sin(t) * q);
    }
    poly(corners, style);
}

function arch(left, top, w, h, style) {
    x.beginPath();
    x.moveTo(left, top + h);
    x.lineTo(left, top + w / 2);
    x.arc(left + w / 2, top + w / 2, w / 2, Math.PI, 0, false);
    x.lineTo(left + w, top + h);
    x.closePath();
    fill(style);
}

/** Draws around a point, scaled (one number, or [across, down]) and turned by degrees. */
function at(cx, cy, scale, turn, draw) {
    x.save();
    x.translate(cx, cy);
    x.rotate((turn * Math.PI) / 180);
    x.scale(...(Array.isArray(scale) ? scale : [scale, scale]));
    draw();
    x.restore();
}

/** Draws it, and again mirrored. */
function mirrored(cx, draw) {
    draw();
    x.save();
    x.translate(cx * 2, 0);
    x.scale(-1, 1);
    draw();
    x.restore();
}

/** Draws within the last shape, or within the one that is given. */
function inside(draw, shape) {
    x.save();
    shape?.();
    x.clip();
    draw();
    x.restore();
}

module.exports = {
    stops,
    lin,
    down,
    across,
    halo,
    rad,
    gold,
    brass,
    fill,
    stroke,
    rect,
    box,
    oval,
    disc,
    arc,
    trace,
    poly,
    line,
    outline,
    svg,
    curve,
    star,
    arch,
    at,
    mirrored,
    inside,
};
