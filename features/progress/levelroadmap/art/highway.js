// A night highway from the cactus desert to a lit city.
const P = require("paint");

exports["levelroadmap/sky"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 500, ["#140C52", [0.3, "#2E1A8C"], [0.6, "#7A2CA8"], [0.84, "#E0589A"], [1, "#FFA870"]]));
    P.sow(8);
    P.starField(260, P.LEFT, 0, 1680, 330);
    for (const [cx, cy, scale] of [[90, 190, 1.3], [330, 270, 0.9], [800, 210, 1.1], [1380, 240, 1.2]]) P.cloud(cx, cy, scale, "#44E8A0F0", "#00C060D0");
    P.glow(850, 120, 130, 130, "#C9B8FF", 0.5);
    P.disc(850, 120, 37, P.down(82, 158, ["#FFF6E0", "#E0C8E8"]));
    for (const [cx, cy, r] of [[838, 108, 8], [862, 128, 10], [846, 138, 5], [868, 104, 5]]) P.disc(cx, cy, r, "#30906AB0");
    P.sparkles([[262, 196, 8], [208, 168, 8], [792, 52, 10], [1214, 94, 9], [-60, 120, 9], [1420, 70, 8]]);
}, { wide: true });

const WIDE = 3360;

function mesa(cx, w, h, colors) {
    const side = [cx - w * 1.7, 500, cx - w * 1.1, 500 - h * 0.4, cx - w, 500 - h * 0.94, cx - w * 0.85, 500 - h];
    P.poly(
        [
            ...side, cx + w * 0.6, 500 - h, cx + w * 0.7, 500 - h * 0.85, cx + w * 0.95, 500 - h * 0.82, cx + w * 1.1, 500 - h * 0.38,
            cx + w * 1.8, 500
        ],
        P.down(500 - h, 500, colors));
    P.poly([...side, cx - w * 0.55, 500 - h, cx - w * 0.7, 500 - h * 0.4, cx - w * 0.9, 500], "#30FFC0A0");
}

function skyline(from, to, row) {
    for (let left = from; left < to; ) {
        const w = P.rnd(30, 56), near = Math.min(1, (left - from + 60) / 700);
        const h = (40 + near * (row ? 150 : 260)) * P.rnd(0.6, 1.1), top = 502 - h;
        P.rect(left, top, w, h, P.down(top, 502, row ? ["#2C1880", "#4A1F98"] : ["#5A2CB0", "#A040B8"]));
        if (P.rnd() < 0.4) {
            P.poly([left + 5, top, left + w / 2, top - 26, left + w - 5, top], row ? "#2C1880" : "#5A2CB0");
            P.glow(left + w / 2, top - 27, 7, 7, "#FFE0A0", 1);
        } else if (row) P.rect(left, top, w, 2.5, P.rnd() < 0.5 ? "#5FE8F8" : "#E88CFF");
        for (let y = top + 9; y < 492; y += 11)
            for (let x = left + 5; x < left + w - 7; x += 8)
                if (P.rnd() < 0.5) P.rect(x, y, 4, 6, P.alpha(P.rnd() < 0.75 ? "#FFE08A" : "#8FF0FF", row ? 0.9 : 0.4));
        left += w + 3;
    }
}

exports["levelroadmap/horizon"] = P.picture(WIDE, 400, () => {
    P.glow(300, 490, 700, 170, "#FFC070", 0.7);
    P.glow(2760, 420, 900, 330, "#E04BE0", 0.6);
    for (const [cx, w, h] of [[170, 90, 70], [560, 100, 60], [980, 110, 74], [1440, 90, 56], [1800, 80, 44]]) mesa(cx, w, h, ["#B04898", "#E87890"]);
    for (const [cx, w, h] of [[10, 50, 170], [322, 36, 150], [760, 54, 190], [1210, 40, 140], [1620, 34, 110]]) mesa(cx, w, h, ["#7A2C90", "#B84C88"]);
    for (const cx of [2300, 2560, 2900, 3180]) P.beam(cx, 480, 4, cx + (cx % 3 - 1) * 110, 110, 70, "#C8F4FF", 0.4);
    P.sow(12);
    skyline(1980, WIDE, 0);
    skyline(2060, WIDE, 1);
    for (const [cx, size] of [[90, 70], [440, 58], [880, 80], [1080, 54], [1540, 64]]) P.kit("1f335", cx, 506 - size / 2, size, { tint: "#6A2C8C" });
    for (const [cx, size] of [[1960, 90], [2180, 110], [2480, 84], [2820, 116], [3120, 96]]) P.kit("1f334", cx, 512 - size / 2, size, { tint: "#22126A" });
}, { top: 120, density: 1 });

// One wave of the road; the next begins where it ends.
const WAVE = 1320;
const roadY = x => 618 + Math.sin((x * 2 * Math.PI) / WAVE) * 12;
const wave = (y, amp, turns, shift = 0) => P.range(70).map(i => [i * 20 - 20, y + Math.sin(((i * 20 - 20) * 2 * Math.PI * turns) / WAVE + shift) * amp]);
const land = (line, style) => P.poly([...line, [WAVE + 40, 730], [-20, 730]], style);

// A little longer at both ends, for no gap to show between two.
exports["levelroadmap/road"] = P.picture(WAVE + 8, 250, () => {
    land(wave(492, 8, 2), P.down(484, 600, ["#B8548C", "#5A2888"]));
    land(wave(526, 9, 3, 1), P.down(514, 720, ["#7A3490", "#42207C", "#1D1257"]));
    const way = P.range(70).map(i => [i * 20 - 10, roadY(i * 20 - 10)]);
    P.x.lineCap = "butt";
    P.line(P.move(way, 0, 8), "#150B48", 104);
    P.line(way, "#8E6AD0", 104);
    P.line(way, "#281A6C", 94);
    P.line(P.move(way, 0, 6), "#30207D", 60);
    for (const dy of [-41, 41]) P.line(P.move(way, 0, dy), "#66E6E0FF", 2);
    P.x.lineCap = "round";
    land(wave(694, 14, 1, 2), P.down(674, 720, ["#2A1468", "#100838"]));
    for (const [cx, length] of [[250, 58], [960, 52]]) P.fern(cx, 726, length, 0, 1.1, 7, "#3A6AA0", "#140A44");
    P.kit("1f335", 600, 704, 70, { tint: "#140A44" });
}, { left: -4, top: 470, density: 1.5 });

const link = colors => P.picture(100, 40, () => colors.forEach(([color, width]) => P.line([10, 20, 90, 20], color, width)));
exports["levelroadmap/way lit"] = link([["#22FFC43A", 30], ["#44FFC43A", 16], ["#FFD34F", 7]]);
exports["levelroadmap/way"] = P.picture(100, 40, () => {
    for (const left of [14, 34, 54, 74]) P.line([left, 20, left + 8, 20], "#7F68E0", 5);
});

function stop(size, lit) {
    const half = size / 2;
    return P.picture(size + 8, size + 12, () => {
        P.disc(half + 4, half + 8, half, lit ? "#8A4304" : "#120A48");
        P.disc(half + 4, half + 4, half, lit ? "#FFF9DC" : "#A996FF");
        P.disc(half + 4, half + 4, half - 1.5, P.down(4, size, lit ? ["#FFE98F", "#FFB726"] : ["#5A4AC0", "#33248C"]));
    }, { density: 3 });
}
for (const [name, size] of [["stop", 38], ["great stop", 58]]) {
    exports[`levelroadmap/${name} lit`] = stop(size, true);
    exports[`levelroadmap/${name}`] = stop(size, false);
}

const lamp = on => P.picture(110, 220, () => {
    const y = 110;
    if (on) {
        P.glow(55, y - 66, 52, 52, "#FFD070", 0.9);
        P.beam(55, y - 60, 6, 55, y + 60, 48, "#FFE9A0", 0.45);
    }
    P.line([55, y, 55, y - 56], "#1A0E54", 5);
    P.box(48, y - 8, 14, 10, 3, "#1A0E54");
    P.poly([48, y - 54, 44, y - 76, 66, y - 76, 62, y - 54], P.down(y - 76, y - 54, on ? ["#FFFFFF", "#FFD34F"] : ["#7468CC", "#45389E"]));
    P.stroke(on ? "#B86A20" : "#1A0E54", 2);
    P.poly([41, y - 76, 55, y - 87, 69, y - 76], "#1A0E54");
});
exports["levelroadmap/lamp lit"] = lamp(true);
exports["levelroadmap/lamp"] = lamp(false);

const BOARDS = {
    done: { rim: ["#E8FBFF", "#7CC8F0", "#3A6AC8"], face: ["#3F6AE0", "#22208A"], edge: "#150B48", socket: "#2A2A8C", bulb: "#FFFDF0", light: "#5BD6F0" },
    now: { rim: P.GOLD, face: ["#7A4BE8", "#2F1686"], edge: "#7A3A00", socket: "#9A4C04", bulb: "#FFFDF0", light: "#FFC060" },
    locked: { rim: ["#8A80DC", "#5548B0", "#33268A"], face: ["#35288C", "#1D1257"], edge: "#150B48", socket: "#2A2A8C", bulb: "#6A5EC4" },
};

/** A billboard on its mast, with 60 units of light around it. */
function board(w, h, mast, { rim, face, edge, socket, bulb, light }) {
    const cx = w / 2 + 60, top = 60, left = 60, bottom = top + h;
    return P.picture(w + 120, h + mast + 76, () => {
        if (light) P.glow(cx, top + h / 2, w / 2 + 60, h / 2 + 60, light, 0.7);
        P.glow(cx, bottom + mast, 44, 10, "#140A44", 0.8);
        P.mirrored(cx, () => P.line([cx - w * 0.26, bottom, cx, bottom + 46], "#35238E", 8));
        P.rect(cx - 12, bottom, 24, mast, P.across(cx - 12, cx + 12, ["#7F68E0", "#4A34AE", "#1D1257"]));
        P.box(cx - 20, bottom + mast - 12, 40, 14, 4, "#35238E");
        P.box(left, top + 7, w, h, 24, edge);
        P.box(left, top, w, h, 24, P.down(top, bottom, rim));
        P.box(left + 15, top + 15, w - 30, h - 30, 12, P.down(top, bottom, face));
        P.stroke("#66140A44", 2);
        const edges = [[[left + 16, top + 7.5], [left + w - 16, top + 7.5]], [[left + 16, bottom - 7.5], [left + w - 16, bottom - 7.5]],
            [[left + 7.5, top + 16], [left + 7.5, bottom - 16]], [[left + w - 7.5, top + 16], [left + w - 7.5, bottom - 16]]];
        let number = 0;
        for (const [from, to] of edges) {
            const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
            for (const [x, y] of P.along([from, to], length / Math.round(length / 27))) {
                if (light && number++ % 2) P.glow(x, y, 13, 13, "#FFFFFF", 0.9);
                P.disc(x, y, 4.8, socket);
                P.disc(x, y, 3.8, bulb);
            }
        }
    });
}
exports["levelroadmap/board done"] = board(196, 130, 112, BOARDS.done);
exports["levelroadmap/board locked"] = board(196, 130, 112, BOARDS.locked);
exports["levelroadmap/great board done"] = board(400, 262, 102, BOARDS.now);
exports["levelroadmap/great board locked"] = board(400, 262, 102, BOARDS.locked);

exports["levelroadmap/sign"] = P.picture(400, 480, () => {
    const cx = 1122, neon = color => P.neon(color, 5.5, 14);
    P.rect(cx - 16, 400, 32, 158, P.across(cx - 16, cx + 16, ["#8E78F0", "#4A34AE", "#1D1257"]));
    P.box(cx - 26, 542, 52, 16, 4, "#35238E");
    for (const i of P.range(6)) {
        P.glow(cx, 446 + i * 17, 10, 10, "#FFDD62", 0.8);
        P.disc(cx, 446 + i * 17, 3, "#FFF9DA");
    }
    P.glow(cx, 300, 200, 220, "#5FE8F8", 0.4);
    for (let i = -4; i <= 4; i++) {
        const a = i * 0.3, r = i % 2 ? 150 : 172;
        P.line([cx + Math.sin(a) * 132, 304 - Math.cos(a) * 132, cx + Math.sin(a) * r, 304 - Math.cos(a) * r]);
        neon(i % 2 ? "#D07BFF" : "#FFD34F");
    }
    P.disc(cx, 312, 122, "#150B48");
    P.disc(cx, 304, 122, P.down(182, 426, ["#4A22B0", "#1A0C58"]));
    neon("#4FE0F8");
    P.disc(cx, 304, 92);
    neon("#D07BFF");
    for (const [dx, dy] of P.ring(26, 107, 107)) {
        P.glow(cx + dx, 304 + dy, 9, 9, "#FFDD62", 0.8);
        P.disc(cx + dx, 304 + dy, 3.2, "#FFF9DA");
    }
    P.kit("1f451", cx, 248, 80, { shadow: 3 });
    P.poly([cx - 150, 374, cx + 150, 374, cx + 134, 400, cx + 150, 426, cx - 150, 426, cx - 134, 400], "#1A0C58");
    neon("#FFD34F");
}, { left: 922, top: 90 });

exports["levelroadmap/pin"] = P.picture(100, 116, () => {
    P.glow(50, 56, 48, 48, "#14062E", 0.5);
    P.poly([30, 78, 70, 78, 50, 108], "#E08A12");
    P.disc(50, 48, 42, P.down(6, 90, ["#FFF3B0", "#E89412"]));
    P.disc(50, 48, 36, "#43309F");
}, { density: 3 });

// The pin at the end of a road that winds away.
exports["levelroadmap/icon"] = P.picture(220, 220, () => {
    P.layer({ shadow: 5 }, () => {
        P.svg("M30 212 C40 168 150 172 116 138 C96 118 66 124 96 96 L122 96 C104 118 168 112 180 140 C196 176 150 182 168 212 Z", "#E6E0FF", 9);
        P.fill(P.down(96, 212, ["#FF9AB8", "#B8549C", "#6A30A8"]));
    });
    for (const [cx, cy, r] of [[101, 200, 9], [116, 178, 7.5], [148, 158, 6.5], [134, 134, 5.5], [108, 118, 4.5]])
        P.oval(cx, cy, r * 1.3, r, P.down(cy - r, cy + r, ["#FFF3B0", "#FFB726"]));
    P.layer({ shadow: 4 }, () => {
        P.poly([84, 76, 136, 76, 110, 112], "#E08A12");
        P.disc(110, 52, 48, P.down(4, 100, ["#FFF3B0", "#E89412"]));
        P.disc(110, 52, 39, P.down(13, 91, ["#8A5CFF", "#43209F"]));
    });
    P.kit("2b50", 110, 50, 62, { shadow: 2 });
});
