const P = require("paint");

// Sky of the wall from above to below, its floor, and the light in the niche.
const THEMES = {
    default:
        { wall: ["#8A2488", "#D6458F", "#F57AA0"], floor: ["#7A2484", "#2F0F5E"], niche: ["#FFE9B8", "#F58AA8", "#8A2A9E", "#5A1A8F"] },
    summer: {
        wall: ["#1F8AE0", "#5AC8F0", "#FFE9B0"],
        floor: ["#F0B45A", "#A85A1A"],
        niche: ["#FFFBE0", "#FFD84A", "#FF9A3A", "#E0621A"],
        kit: ["2600-fe0f", "1f334", "1f41a"]
    },
    halloween: {
        wall: ["#1A0A3A", "#4A1A6A", "#C8581A"],
        floor: ["#3A1450", "#140828"],
        niche: ["#FFE27A", "#FF9A2A", "#A83A1A", "#3A0A50"],
        kit: ["1f383", "1f987", "1f578-fe0f"]
    },
    xmas: {
        wall: ["#0E3A2A", "#14705A", "#B8283A"],
        floor: ["#8A1A2A", "#3A0A1A"],
        niche: ["#FFF6C9", "#FFC43A", "#1F8A5A", "#0E4A3A"],
        kit: ["1f384", "1f381", "2b50"]
    },
    spring: {
        wall: ["#5AC88A", "#A8E8A0", "#FFD6E8"],
        floor: ["#5AB86A", "#1F6A4A"],
        niche: ["#FFFFFF", "#FFC8E0", "#F58ABA", "#A83A8A"],
        kit: ["1f338", "1f98b", "1f337"]
    },
    winter: {
        wall: ["#1A3A8A", "#4A8AE0", "#D0F0FF"],
        floor: ["#8AC0F0", "#2A4A9A"],
        niche: ["#FFFFFF", "#B8E8FF", "#5A9AF0", "#1F3A9A"],
        kit: ["2744-fe0f", "26c4", "1f3d4-fe0f"]
    },
    "sale-double": {
        wall: ["#5A0A6A", "#C8206A", "#FFA03A"],
        floor: ["#A81A4A", "#3A0A3A"],
        niche: ["#FFFBD0", "#FFD84A", "#FF6A3A", "#A81A4A"],
        kit: ["1f4b0", "1f4b8", "1fa99"]
    },
    "sale-triple": {
        wall: ["#2A0A6A", "#8A2AE0", "#FFC43A"],
        floor: ["#5A1AA8", "#1A0A3A"],
        niche: ["#FFFFFF", "#FFE27A", "#C85AF0", "#3A148A"],
        kit: ["1f4b0", "1f48e", "1fa99"]
    },
    discount: {
        wall: ["#0A4A5A", "#14A08A", "#D8F07A"],
        floor: ["#0E7A6A", "#0A2A3A"],
        niche: ["#FFFFE0", "#C8F06A", "#2FB48A", "#0A5A5A"],
        kit: ["1f3f7-fe0f", "1f381", "1fa99"]
    },
};
const CX = 566;

function niche(light) {
    const arch = (r, style) => {
        P.x.beginPath();
        P.x.arc(CX, 310, r, Math.PI, 0);
        P.x.lineTo(CX + r, 482);
        P.x.lineTo(CX - r, 482);
        P.x.closePath();
        P.fill(style);
    };
    arch(296, P.alpha("#3A0A50", 0.3));
    arch(288, P.down(20, 480, ["#FFF3E0", light[1], P.darker(light[2], 1.1)]));
    arch(266, light[3]);
    arch(262, P.rad(CX, 300, 330, light));
    P.inside(() => { for (const i of P.range(20)) P.at(CX, 310, 1, i * 18 + 9, () => P.poly([0, 0, -26, -330, 26, -330], P.alpha("#FFF0D8", 0.14))); });
    for (const i of P.range(19)) P.bulb(CX + Math.cos(Math.PI + (i * Math.PI) / 18) * 277, 310 + Math.sin(Math.PI + (i * Math.PI) / 18) * 277, 5.5, true);
    P.mirrored(CX, () => { for (const y of [358, 406, 454]) P.bulb(CX - 277, y, 5.5, true); });
}

for (const [name, { wall, floor, niche: light, kit }] of Object.entries(THEMES)) {
    exports[`piggybank/room ${name}`] = P.backdrop(() => {
        P.rect(P.LEFT, 0, 1680, 482, P.down(0, 480, wall));
        for (let left = -198; left < P.RIGHT; left += 64) {
            P.rect(left, 0, 32, 480, P.alpha("#FFFFFF", 0.06));
            for (let y = 40; y < 390; y += 64) P.star(left + 48, y, 5, 0.45, 4, P.alpha("#FFFFFF", 0.2));
        }
        P.rect(P.LEFT, 392, 1680, 90, P.down(392, 482, [P.darker(floor[0], 1.1), P.darker(floor[0], 1.5)]));
        P.rect(P.LEFT, 386, 1680, 10, P.down(386, 396, ["#FFF0E8", P.mix(wall[2], floor[0], 0.4)]));
        niche(light);
        P.rect(P.LEFT, 480, 1680, 240, P.down(480, 720, floor));
        for (const r of P.range(5))
            for (let i = -14; i < 16; i++) {
                if ((i + r) % 2) continue;
                const near = k => 480 + k * k * 7 + k * 16, wide = y => 70 + (y - 480) * 0.42;
                const [y0, y1] = [near(r), near(r + 1)];
                P.poly([CX + i * wide(y0), y0, CX + (i + 1) * wide(y0), y0, CX + (i + 1) * wide(y1), y1, CX + i * wide(y1), y1], P.alpha("#FFFFFF", 0.08));
            }
        (kit ?? []).forEach((code, i) => {
            const [cx, cy, size, turn] = [[206, 452, 120, -6], [1080, 96, 96, 10], [884, 500, 96, 8]][i];
            P.kit(code, cx, cy, size, { turn, shadow: 5 });
        });
        P.vignette("#2A0A4A", 0.5);
        P.headShade("#2A0A4A", 0.4);
        P.plinth(CX, 498, 236, 38, 40, ["#B47AF5", "#6A2BC8", "#32107A"], P.GOLD_ROD);
        P.stacks([[292, 520, 9, 1], [246, 548, 5, 0], [836, 520, 7, 1]], 33);
        P.chips([[398, 524, 24, 0.45, -6, 1], [742, 520, 23, 0.45, 8, 2]]);
    }, { wide: true });
    exports[`piggybank/teaser ${name}`] = P.picture(180, 180, () => {
        P.kit("1f437", 90, 96, 156, { shadow: 4 });
        if (kit) P.kit(name.startsWith("sale") || name === "discount" ? "1f3f7-fe0f" : kit[0], 134, 44, 74, { shadow: 3 });
    });
}

const mark = (r, rim, face, power) => P.picture(100, 104, () => {
    P.disc(50, 54, r, "#3A1A04");
    P.disc(50, 50, r, P.down(50 - r, 50 + r, rim));
    P.disc(50, 50, r - 6, P.down(50 - r, 50 + r, face));
    P.kit("1f437", 50, 50, r * 1.35, power ? {} : { opacity: 0.4 });
});
exports["piggybank/mark"] = mark(46, ["#8E78F0", "#4A34AE"], ["#140C45", "#22165F"], false);
exports["piggybank/mark full"] = mark(46, P.GOLD, ["#7A3FD0", "#3A1A94"], true);
exports["piggybank/mark chosen"] = mark(46, P.GOLD, ["#FFF6DC", "#FFC88A"], true);

function paw(r) {
    P.disc(0, 0, r, "#B42F9A");
    P.oval(0, r * 0.26, r * 0.44, r * 0.35, "#FFFFFF");
    for (const [dx, dy] of [[-0.48, -0.17], [-0.17, -0.48], [0.17, -0.48], [0.48, -0.17]]) P.disc(dx * r, dy * r, r * 0.17, "#FFFFFF");
}
exports["piggybank/paw"] = P.picture(92, 92, () => P.at(46, 46, 1, 0, () => paw(44)));
exports["piggybank/card"] = P.picture(400, 270, () => {
    P.box(4, 10, 392, 256, 30, "#B88A9A");
    P.box(4, 2, 392, 256, 30, P.down(2, 258, ["#FFFFFF", "#FFE0E8"]));
    for (const i of P.range(6)) P.at(88 + (i % 3) * 112, i < 3 ? 80 : 188, 1, i * 9 - 14, () => {
        P.disc(0, 0, 44, "#F0D0DE");
        if (i < 5) P.layer({ opacity: 0.16 }, () => paw(44));
    });
    // The last one brings a free crack.
    P.disc(312, 188, 46, P.down(142, 234, ["#FFE27A", "#FFB726"]));
    P.kit("1f528", 312, 188, 62, { shadow: 3 });
});
for (const stamps of P.range(7))
    exports[`piggybank/stamps ${stamps}`] = P.picture(132, 96, () => P.at(66, 48, 1.15, -6, () => {
        P.box(-44, -27, 88, 60, 9, "#B88A9A");
        P.box(-44, -30, 88, 60, 9, P.down(-30, 30, ["#FFFFFF", "#FFE0E8"]));
        for (const i of P.range(6)) P.at((i % 3) * 27 - 27, i < 3 ? -13 : 14, 1, i * 9 - 14, () => (i < stamps ? paw(11.5) : P.disc(0, 0, 11.5, "#E8C8D8")));
    }));
