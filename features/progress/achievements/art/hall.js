// The hall of achievements: niches between columns, medals with their ribbons, and the shields of the ranks.
const P = require("paint");
const pictures = require("./dravo.json");

exports["achievements/hall"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 560, P.down(0, 560, ["#072A48", "#0C5A70", "#0A4A60"]));
    for (const j of P.range(15))
        for (const i of P.range(43)) {
            const cx = P.LEFT + i * 40 + (j % 2) * 20, cy = j * 38;
            P.poly([cx, cy - 9, cx + 6, cy, cx, cy + 9, cx - 6, cy], "#0E8CF7E0");
        }
    P.glow(690, 220, 900, 330, "#2FE0C8", 0.5);
    P.rect(P.LEFT, 0, 1680, 92, P.down(0, 92, ["#0C0F48", "#0A2C54"]));
    P.rect(P.LEFT, 92, 1680, 20, P.down(92, 112, ["#99041830", "#00041830"]));
    P.rect(P.LEFT, 88, 1680, 6, P.down(88, 94, P.GOLD));
    P.rect(P.LEFT, 540, 1680, 180, P.down(540, 720, ["#0E6478", "#0A3C5C", "#0C1A4C"]));
    for (let j = 0, y = 540; j < 6; j++) {
        const h = 16 + j * 7, above = 60 + (y - 540) * 0.3, below = 60 + (y + h - 540) * 0.3;
        for (let i = -16; i < 16; i++)
            if ((i + j) % 2 === 0) P.poly([688 + i * above, y, 688 + (i + 1) * above, y, 688 + (i + 1) * below, y + h, 688 + i * below, y + h], "#1CB8FFF0");
        y += h;
    }
    P.glow(688, 560, 300, 50, "#FFD070", 0.6);
    P.rect(P.LEFT, 528, 1680, 16, P.down(528, 544, ["#3FB0B0", "#0A4058"]));
    P.rect(P.LEFT, 526, 1680, 3, "#E8B040");
}, { wide: true });

exports["achievements/column"] = P.picture(40, 446, () => {
    P.rect(9, 10, 22, 420, P.across(9, 31, ["#0A4A60", "#5FD0C8", "#1C8C98", "#07364C"]));
    for (const left of [15, 21, 26]) P.rect(left, 32, 1.3, 384, "#40042030");
    for (const [left, top, w, h] of [[1, 0, 38, 12], [6, 12, 28, 9], [7, 410, 26, 14], [1, 424, 38, 12]])
        P.box(left, top, w, h, 4, P.down(top, top + h, P.GOLD));
});

const TONES = [["#5BD6F0", "#1660C0"], ["#A67BFF", "#4A1FB0"], ["#FF7A6A", "#A8123C"], ["#7BE8A8", "#0F7F58"]];
const QUIET = ["#5548B0", "#2A1F78"];

function niche(kind, [light, dark]) {
    const hot = kind === "hot", none = kind === "none", H = 364;
    return P.picture(204, H, () => {
        P.arch(0, 0, 204, H, P.down(0, H, hot ? P.GOLD : ["#8FE8DC", "#2A98A0", "#0E5068"]));
        P.arch(5, 5, 194, H - 5, P.down(0, H, hot ? ["#7A4BE8", "#4A22B0", "#24106C"] : ["#04182E", "#083C54", "#072C48"]));
        P.inside(() => {
            if (hot) {
                P.rays(102, 134, 200, 14, "#FFD98A", 0.7);
                P.glow(102, 134, 130, 130, "#FFDD62", 0.8);
            } else if (!none) {
                P.beam(102, 0, 24, 102, 270, 124, "#4FE8E0", 0.5);
                P.glow(102, 134, 110, 110, "#5FE8D8", 0.4);
            }
            for (const s of kind === "bare" ? [] : [-1, 1]) {
                P.poly([102 + s * 58, 0, 102 + s * 20, 0, 102 - s * 14, 84, 102 + s * 22, 84], P.down(0, 84, [dark, s > 0 ? light : P.mix(light, dark, 0.5)]));
                P.poly([102 + s * 43, 0, 102 + s * 35, 0, 102, 84, 102 + s * 8, 84], none ? "#7468CC" : "#DDFFF6E0");
            }
            P.rect(0, 222, 204, 144, P.down(222, H, hot ? [[0, "#0024106C"], [0.15, "#E61D0E5C"], [1, "#1D0E5C"]] : [
                [0, "#00041C38"], [0.15, "#E6041C38"], [1, "#041C38"]
            ]));
        });
    });
}

const METALS = { none: ["#A296DE", "#6A5EC4", "#33268A"], bronze: ["#FFD8B0", "#DC8A48", "#8A4420"], silver: ["#FFFFFF", "#C4CCE8", "#6A74A8"], gold: P.GOLD };

function medal(metal, tone) {
    const rim = METALS[metal];
    return P.picture(204, 184, () => {
        if (metal === "gold")
            for (const s of [-1, 1])
                for (const i of P.range(7)) {
                    const a = 0.45 + i * 0.27;
                    P.leaf(102 + s * Math.sin(a) * 69, 88 + Math.cos(a) * 69, 33, 10, s * (2.2 - a), rim[0], rim[2]);
                }
        P.glow(102, 98, 92, 84, "#03081C", 0.7);
        for (const d of [5, 0]) {
            const style = d ? P.darker(rim[2], 1.5) : P.down(16, 162, rim);
            for (const [dx, dy] of P.ring(22, 65, 65)) P.disc(102 + dx, 88 + dy + d, 9, style);
            P.disc(102, 88 + d, 66, style);
        }
        P.disc(102, 88, 58, P.down(30, 146, [rim[2], rim[1], rim[0]]));
        P.disc(102, 88, 54, P.rad(102, 70, 74, tone));
    });
}

exports["achievements/niche bare"] = niche("bare", QUIET);
for (const [i, tone] of TONES.entries()) {
    exports[`achievements/niche ${i}`] = niche("plain", tone);
    exports[`achievements/niche hot ${i}`] = niche("hot", tone);
    for (const metal of ["bronze", "silver", "gold"]) exports[`achievements/medal ${metal} ${i}`] = medal(metal, tone);
    exports[`achievements/niche none ${i}`] = niche("none", QUIET);
    exports[`achievements/medal none ${i}`] = medal("none", QUIET);
}

// What nobody has begun is violet all over.
const quiet = code => P.picture(84, 84, () => P.layer({ tint: "#8C6A5CD0" }, () => P.kit(code, 42, 42, 82, { grey: true })));
for (const [address, code] of Object.entries(pictures)) {
    const slug = address.split("/ico-")[1];
    if (slug && /^[0-9a-f-]+$/.test(code)) exports[`achievements/quiet/${slug}`] = quiet(code);
}
exports["achievements/quiet/any"] = quiet("1f3c5");

exports["achievements/number"] = P.picture(38, 38, () => {
    P.disc(19, 19, 18, P.down(1, 37, P.GOLD));
    P.disc(19, 19, 15.5, "#1B0E52");
}, { density: 3 });
exports["achievements/shine"] = P.picture(120, 200, () => P.poly([70, 0, 116, 0, 50, 200, 4, 200], P.across(0, 120, ["#00FFFFFF", "#D0FFFFFF", "#00FFFFFF"])));

exports["achievements/pedestal"] = P.picture(130, 140, () => {
    P.glow(62, 66, 64, 64, "#7FF0E0", 0.5);
    P.oval(62, 118, 46, 10, "#083C54");
    P.rect(16, 104, 92, 14, P.across(16, 108, ["#0A4A60", "#3FB8B8", "#083C54"]));
    P.oval(62, 105, 46, 10, "#E8A830");
    P.oval(62, 103, 46, 10, P.down(93, 113, ["#1C8C98", "#7FE8DC"]));
});

// Ranks 0 to 9: wood, then bronze, silver and gold, each with better stones.
const RIMS = [["#D8B890", "#8A6440", "#4A3018"], ...Array(2).fill(METALS.bronze), ...Array(2).fill(METALS.silver), ...Array(5).fill(P.GOLD)];
const FACES = [
    ["#8A7A9A", "#4A3E68"], ["#B07A58", "#6A3A28"], ["#C88A50", "#7A3A20"], ["#8AA0D0", "#3A4A90"], ["#7AB8E8", "#2A4AA0"],
    ["#8A6AE8", "#4A22B0"], ["#9A6AF8", "#4A1FB0"], ["#E86A8A", "#8A1240"], ["#5BD6F0", "#1650B0"], ["#F07AE0", "#6A1FA8"]
];
for (const i of P.range(10)) {
    const shield = (inset, style) => {
        const l = 6 + inset, r = 106 - inset, t = 8 + inset;
        P.outline(
            [
                [l, t + 4], [l + 26, t + 4, 56, t - 6], [r - 26, t + 4, r, t + 4], [r + 2, 84 - inset, 56, 120 - inset],
                [l - 2, 84 - inset, l, t + 4]
            ],
            style);
    };
    exports[`achievements/images/icons/ranks/ico_rank_${i}`] = P.picture(112, 126, () => {
        P.glow(56, 66, 56, 60, "#03081C", 0.5);
        P.x.save();
        P.x.translate(0, 4);
        shield(0, P.darker(RIMS[i][2], 1.6));
        P.x.restore();
        shield(0, P.down(8, 120, RIMS[i]));
        shield(7, P.down(14, 112, FACES[i]));
        P.inside(() => P.rays(56, 54, 70, 12, "#FFF0D0", 0.35));
        const star = (cx, cy, r) => {
            P.star(cx, cy + 2, r, 0.5, 5, P.darker(RIMS[i][2], 1.4));
            P.star(cx, cy, r, 0.5, 5, P.down(cy - r, cy + r, RIMS[i]));
        };
        if (i < 7 && (i === 0 || i % 2)) star(56, 56, i === 0 ? 16 : 26);
        if (i < 7 && i > 0 && i % 2 === 0) [[38, 62, 17], [74, 62, 17], [56, 40, 20]].forEach(place => star(...place));
        if (i === 6) P.sparkles([[30, 32, 7], [82, 30, 8]]);
        if (i > 6) P.gem(56, 54, 25, P.RARITY[{ 7: 4, 8: 3, 9: 6 }[i]], i === 9);
        if (i > 7) P.kit("1f451", 56, 14, 34, { shadow: 1 });
    });
}
