const P = require("paint");
const { THEMES, scales } = require("./parts.js");

const W = 176, H = 240;

function frame(colors) {
    P.softBox(4, 8, W - 8, H - 10, 16, 6, 0.5);
    P.box(1, 1, W - 2, H - 4, 17, P.down(0, H, colors));
}

for (const [name, colors] of Object.entries(THEMES)) {
    const owned = name !== "gray";
    // The bet stands in the dark foot, the stars below it.
    exports[`symbols/cards/card_front_${name}`] = P.picture(W, H, () => {
        frame(owned ? ["#FFFFFF", "#FFF0E0", "#CDB0B8"] : ["#5A48A0", "#30206A"]);
        P.inside(() => {
            P.rect(0, 0, W, H, P.down(0, H * 0.8, colors));
            scales(W, 168);
            if (owned) P.glow(W / 2, 84, 104, 104, "#FFF8D8", 0.75);
            P.rect(0, 166, W, H, P.alpha("#100A36", owned ? 0.93 : 0.7));
            P.rect(0, 165, W, 2.5, colors[0]);
        }, () => P.box(6, 6, W - 12, H - 14, 12));
    }, { density: 4 }); // it is also looked at closely
    exports[`symbols/cards/card_back_${name}`] = P.picture(W, H, () => {
        frame(["#FFF6C9", "#F2A01E", "#B85E04"]);
        P.inside(() => {
            P.rect(0, 0, W, H, P.down(0, H, colors));
            scales(W, H);
            P.glow(W / 2, H / 2, 90, 110, "#FFF8D8", 0.55);
        }, () => P.box(6, 6, W - 12, H - 14, 12));
        P.box(16, 16, W - 32, H - 34, 9, P.alpha("#FFE9A8", 0.8), 2);
        P.kit("1f5fa-fe0f", W / 2, H / 2 - 2, 92, { shadow: 5 });
    });
    if (!owned) continue;
    for (const done of [false, true])
        exports[`symbols/cards/set_card_${name}${done ? " done" : ""}`] = P.picture(148, 212, () => {
            P.softBox(4, 8, 140, 202, 14, 5, 0.5);
            P.box(1, 1, 146, 208, 16, P.down(0, 212, done ? P.GOLD : ["#FFFFFF", "#FFF0E0", "#CDB0B8"]));
            P.inside(() => {
                P.rect(0, 0, 148, 212, P.down(0, 212, colors));
                scales(148, 150);
                P.glow(74, 74, 92, 92, "#FFF8D8", 0.8);
                P.rect(0, 140, 148, 72, P.alpha("#100A36", 0.92));
                P.rect(0, 139, 148, 2.5, colors[0]);
            }, () => P.box(6, 6, 136, 198, 11));
        });
}

exports["symbols/quickwin/quickwin_card"] = P.picture(W, H, () => {
    frame(["#FFF6C9", "#FFC43A", "#B85E04"]);
    P.inside(() => {
        P.rect(0, 0, W, H, P.down(0, H, ["#FF7AA8", "#C81E6A", "#5A0A48"]));
        P.rays(W / 2, 100, 200, 16, "#FFF3C0", 0.35);
        P.glow(W / 2, 100, 100, 100, "#FFF8D8", 0.7);
    }, () => P.box(6, 6, W - 12, H - 14, 12));
    P.kit("1f3a9", W / 2, 104, 128, { shadow: 6 });
    P.sparkles([[34, 52, 9], [142, 60, 7], [132, 158, 10], [42, 170, 6]]);
});

for (const i of [1, 2, 3, 4, 5])
    exports[`symbols/stars ${i}`] = P.picture(120, 26, () => {
        for (const k of P.range(i)) P.star(60 + (k - (i - 1) / 2) * 23, 13.5, 12, 0.52, 5, P.down(1, 25, ["#FFF0A8", "#FFC43A", "#F08A12"]));
    });

// The table on which found cards are turned over.
exports["symbols/felt"] = P.backdrop(() => {
    P.rect(0, 0, 1280, 720, P.down(0, 720, ["#1A0A34", "#3A1658", "#200C40"]));
    const chance = P.dice(9);
    for (let i = 0; i < 2600; i++) {
        const left = chance() * 1280, top = chance() * 720;
        P.line([left, top, left + 5, top + chance() * 4 - 2], P.alpha(chance() < 0.5 ? "#FFFFFF" : "#0A0218", 0.045), 1);
    }
    P.glow(640, 340, 760, 300, "#A04AC8", 0.45);
    P.vignette("#0A0218", 0.8);
});
for (const [name, rim] of [["well", "#8A5AC0"], ["well extra", "#FFC43A"]])
    exports[`symbols/${name}`] = P.picture(150, 204, () => {
        P.box(2, 2, 146, 200, 16, P.down(0, 204, [P.alpha("#08021C", 0.85), P.alpha("#1C0A3C", 0.75)]));
        P.box(2, 2, 146, 200, 16, P.alpha(rim, 0.55), 2);
        P.kit("1f5fa-fe0f", 75, 102, 64, { opacity: 0.1, grey: true });
    });

// The grounds of what is told about books, in the library's plum.
for (const [name, w, h, high, low] of [
    ["race", 340, 604, "#642C96", "#24104E"], ["price", 232, 172, "#54247E", "#24104E"], ["price chosen", 232, 172, "#6A50DC", "#3A22A0"],
    ["foot", 872, 84, "#4A2078", "#24104E"], ["page", 872, 604, "#542482", "#200C46"], ["memory", 600, 236, "#54247E", "#24104E"],
])
    exports[`symbols/panel ${name}`] = P.picture(w + 12, h + 16, x => {
        x.translate(6, 4);
        P.softBox(2, 6, w - 4, h, 22, 6, 0.55);
        P.box(0, 0, w, h, 22, P.down(0, h, [high, low]));
        P.box(1, 1, w - 2, h - 2, 21, P.down(0, h, [P.alpha("#F0C0F0", 0.95), [0.3, P.alpha("#D9A0D0", 0.35)], [1, P.alpha("#D9A0D0", 0.12)]]), 2);
    });

// Light that bursts from a card as it shows its face.
exports["symbols/burst"] = P.picture(240, 240, () => {
    P.glow(120, 120, 110, 110, "#FFE9A8", 0.7);
    for (const i of P.range(12)) {
        const t = (i / 12) * 2 * Math.PI, r = i % 2 ? 100 : 82;
        P.star(120 + Math.cos(t) * r, 120 + Math.sin(t) * r, i % 2 ? 9 : 13, 0.5, 5, "#FFDD62");
    }
});
