// A day's card and tile in each world: the ultimate reward on gold, the free one on green, the number in a crest.
const P = require("paint");

const THEMES = {
    reef: {
        rim: ["#FFFFFF", "#C4F4FA", "#6CB9E0"],
        lip: "#1B5C9C",
        free: ["#22B38A", "#12876A", "#0A5A4C"],
        crest: ["#FFFFFF", "#EFE4FF", "#B49CF0", "#5A3FB8"],
        stone: ["#B8ECF4", "#5AA8D0", "#2A66A4", "#15407A"],
    },
    blossom: {
        rim: ["#FFFFFF", "#FFE0EC", "#F09CC0"],
        lip: "#A8487C",
        free: ["#5CC48C", "#2C9470", "#145C54"],
        crest: ["#FFFFFF", "#FFE4F0", "#F48CB8", "#A83A78"],
        stone: ["#FFF0F4", "#F4BCD4", "#C87CA8", "#843C70"],
    },
    volcano: {
        rim: ["#FFD8B0", "#D8784A", "#6A2438"],
        lip: "#2E0E20",
        free: ["#3CA884", "#1C7864", "#0E4A48"],
        crest: ["#FFE8D0", "#F0A078", "#A84438", "#4A1420"],
        stone: ["#C8A8A4", "#8A6470", "#543848", "#2A1628"],
    },
};
const GOLDEN = ["#FFFDF0", "#FFDD62", "#E08A12", "#8A4304"];

/** What carries the number: a shell, a blossom, or a shield of rock. */
function crest(theme, colors) {
    const fill = l => P.down(-l, 0, colors.slice(0, 3));
    if (theme === "reef") {
        for (const pass of [0, 1])
            for (const u of [-3, 3, -2, 2, -1, 1, 0])
                P.at(116, 22 + (pass ? 0 : 3), 1, u * 20.6, () => {
                    const l = 70 - Math.abs(u) * 2.5;
                    P.x.beginPath();
                    P.x.moveTo(-4, 0);
                    P.x.lineTo(-12, -l + 12);
                    P.x.arc(0, -l + 12, 12, Math.PI, 0, false);
                    P.x.lineTo(4, 0);
                    P.x.closePath();
                    if (pass) {
                        P.fill(fill(l));
                        P.stroke(P.alpha(colors[2], 0.55), 1.2);
                    } else P.stroke(colors[3], 6);
                });
        P.box(92, 14, 48, 14, 7, colors[3]);
        P.box(93, 12, 46, 12, 6, P.down(12, 24, [colors[1], colors[2]]));
    } else if (theme === "blossom") {
        for (const pass of [0, 1])
            for (let i = 0; i < 5; i++)
                P.at(116, -10 + (pass ? 0 : 3), 1, i * 72, () => {
                    P.oval(0, -24, 22, 25, pass ? P.down(-50, 2, [colors[0], colors[1], colors[2]]) : "transparent");
                    if (!pass) P.stroke(colors[3], 7);
                });
        P.disc(116, -10, 26, P.rad(112, -16, 40, [colors[0], colors[1]]));
    } else {
        const rock = [70, 14, 62, -20, 82, -44, 116, -56, 150, -44, 170, -20, 162, 14, 116, 30];
        P.poly(rock.map((v, i) => (i % 2 ? v + 4 : v)), colors[3], 8);
        P.poly(rock, P.down(-56, 30, colors.slice(0, 3)));
        P.stroke(colors[3], 3);
        P.line([82, -40, 98, -20, 88, 4], P.alpha(colors[3], 0.35), 3);
        P.line([152, -38, 140, -10], P.alpha(colors[3], 0.35), 3);
    }
}

function card(theme, state) {
    const look = THEMES[theme],
        now = state === "today",
        end = state === "end";
    return P.picture(
        280,
        560,
        () => {
            P.softBox(0, 8, 232, 444, 28, 14, 0.7);
            if (now) P.softBox(0, 0, 232, 444, 28, 20, 1.6, "#FFE27A");
            P.box(0, 5, 232, 444, 28, now || end ? "#8A4304" : look.lip);
            P.box(0, 0, 232, 444, 28, P.down(0, 444, now || end ? P.GOLD_ROD ?? P.GOLD : look.rim));
            P.box(7, 7, 218, 430, 21, "transparent");
            P.inside(() => {
                if (end) {
                    P.rect(0, 0, 232, 444, P.down(0, 444, ["#8A4CF5", "#5A2CC0", "#2A1470"]));
                    P.rays(116, 170, 300, 14, "#FFE9A0", 0.5);
                    P.glow(116, 170, 130, 130, "#FFE27A", 0.9);
                } else {
                    P.rect(0, 0, 232, 240, P.down(0, 230, ["#FFD95A", "#FFB726", "#E07C0E"]));
                    P.rays(116, 92, 190, 12, "#FFFBE0", 0.55);
                    P.glow(116, 92, 100, 100, "#FFFBE0", 0.8);
                    const wave = P.range(9).map(i => [i * 29, 222 + (i % 2 ? -6 : 6)]);
                    P.hills(wave, 444, P.down(216, 444, look.free));
                    P.line(P.smooth(wave), P.mix(look.rim[1], "#FFFFFF", 0.5), 5);
                    P.glow(116, 330, 115, 100, P.mix(look.free[0], "#FFFFFF", 0.5), 0.6);
                    for (const [cx, cy, r] of [
                        [30, 300, 7],
                        [42, 278, 4],
                        [200, 350, 9],
                        [190, 322, 4],
                        [26, 380, 4],
                    ]) {
                        P.disc(cx, cy, r, "#18FFFFFF");
                        P.stroke("#44FFFFFF", 1.5);
                    }
                    if (state === "done") P.rect(0, 222, 232, 230, "#66062A38");
                }
            });
            P.box(7, 7, 218, 430, 21, "#55402000", 1.5);
            if (!end) crest(theme, now ? GOLDEN : look.crest);
        },
        { left: -24, top: -76 },
    );
}

/** A slab of stone on a ledge; what stands on it is put there by the screen. */
function tile(theme, state) {
    const { stone } = THEMES[theme],
        now = state === "today",
        colors = now ? ["#FFF0B0", "#F0B040", "#B8700E", "#6A3404"] : stone;
    return P.picture(
        236,
        470,
        () => {
            P.softBox(0, 10, 208, 420, 20, 14, 0.9);
            if (now) P.softBox(0, 0, 208, 420, 20, 16, 1.4, "#FFC04A");
            P.box(0, 8, 208, 424, 20, colors[3]);
            P.box(0, 0, 208, 420, 20, P.down(0, 420, [colors[0], colors[1], colors[2]]));
            P.box(9, 9, 190, 402, 13, P.down(0, 420, [P.darker(colors[2], 1.3), colors[3]]));
            P.sow(3);
            for (const [a, b, c, d, e, f] of [
                [0, 120, 14, 128, 9, 150],
                [208, 300, 192, 290, 199, 268],
                [40, 420, 46, 408, 60, 411],
            ])
                P.line([a, b, c, d, e, f], P.alpha(colors[3], 0.6), 3);
            P.line([20, 4, 188, 4], P.alpha("#FFFFFF", 0.4), 3);
        },
        { left: -14, top: -12 },
    );
}

for (const theme of Object.keys(THEMES)) {
    for (const state of ["later", "today", "done", "end"])
        exports[`pluscalendar2/${theme}/card${state === "later" ? "" : " " + state}`] = card(theme, state);
    for (const state of ["later", "today"])
        exports[`pluscalendar2/${theme}/tile${state === "later" ? "" : " " + state}`] = tile(theme, state);
}

// The three tiers are the same everywhere.
const TIERS = {
    free: ["#8AF0C4", "#22B38A", "#0A5A4C"],
    plus: ["#F0FCFF", "#8AD4F8", "#2A70C4"],
    ultimate: ["#FFF6C9", "#FFC43A", "#C96A08"],
};
for (const [tier, colors] of Object.entries(TIERS)) {
    exports[`pluscalendar2/tier ${tier}`] = P.picture(
        260,
        340,
        () => {
            P.softBox(0, 8, 236, 312, 26, 10, 0.8);
            P.box(0, 6, 236, 312, 26, P.darker(colors[2], 1.5));
            P.box(0, 0, 236, 312, 26, P.down(0, 312, colors));
            P.box(8, 8, 220, 296, 19, P.down(8, 304, [P.mix(colors[1], colors[2], 0.3), P.darker(colors[2], 1.25)]));
            P.inside(() => {
                P.rays(118, 130, 230, 14, P.mix(colors[0], "#FFFFFF", 0.4), 0.45);
                P.glow(118, 130, 120, 120, colors[0], 0.75);
            });
            P.line([34, 4, 202, 4], "#99FFFFFF", 3);
        },
        { left: -12, top: -10 },
    );
    exports[`pluscalendar2/pass ${tier}`] = P.picture(
        420,
        510,
        () => {
            P.softBox(0, 8, 380, 462, 30, 18, 1);
            P.box(0, 7, 380, 463, 30, P.darker(colors[2], 1.6));
            P.box(0, 0, 380, 462, 30, P.down(0, 462, colors));
            P.box(9, 9, 362, 444, 22, P.down(9, 453, [P.mix(colors[1], colors[2], 0.35), P.darker(colors[2], 1.5)]));
            P.inside(() => {
                P.rays(190, 170, 420, 18, P.mix(colors[0], "#FFFFFF", 0.4), 0.42);
                P.glow(190, 170, 190, 170, colors[0], 0.7);
            });
            P.line([40, 4, 340, 4], "#99FFFFFF", 3);
        },
        { left: -20, top: -20 },
    );
    for (const [shape, w, h] of [["", 188, 108], [" wide", 200, 74], [" square", 140, 132], [" high", 140, 202]]) {
        exports[`pluscalendar2/slot ${tier}${shape}`] = P.picture(w, h, () => {
            P.box(0, 0, w, h, 14, P.darker(colors[2], 1.4));
            P.box(0, 0, w, h - 3, 14, P.down(0, h - 3, [colors[1], colors[2]]));
            P.inside(() => P.rays(w < 180 ? w / 2 : h / 2, Math.min(h / 2 - 2, 90), 150, 12, colors[0], 0.5));
            P.box(1, 1, w - 2, h - 5, 13, P.alpha(colors[0], 0.7), 2);
        });
    }
}

exports["pluscalendar2/lock"] = P.picture(48, 52, () => {
    P.disc(24, 27, 23, "#120A48");
    P.disc(24, 24, 23, "#43309F");
    P.stroke("#A996FF", 1.5);
    P.kit("1f512", 24, 24, 31);
});
exports["pluscalendar2/bolts"] = P.picture(260, 220, () => {
    P.bolt(30, 60, 110, 130, 3, "#9AD8FF", 2);
    P.bolt(236, 50, 160, 120, 7, "#9AD8FF", 2.2);
    P.bolt(20, 180, 96, 150, 11, "#C8A0FF", 1.8);
    P.bolt(240, 186, 172, 156, 5, "#C8A0FF", 1.8);
    P.sparkles([[40, 40, 9], [222, 140, 10], [128, 20, 8]], "#9AD8FF");
});
exports["pluscalendar2/chest"] = P.picture(240, 220,
    () => P.chest(120, 200, 200, { shade: [118, 20], wood: ["#6AA8F5", "#2B5BC8", "#12307F"], metal: ["#FFFFFF", "#BFC6E6", "#656C9E"] }));
// The same on its own screen.
exports["pluscalendar2/great chest"] = P.picture(420, 385,
    () => P.chest(210, 372, 350, { shade: [200, 24], wood: ["#6AA8F5", "#2B5BC8", "#12307F"], metal: ["#FFFFFF", "#BFC6E6", "#656C9E"] }));
exports["pluscalendar2/great chest open"] = P.picture(420, 420,
    () => P.chest(210, 407, 350,
        { shade: [200, 24], open: true, wood: ["#6AA8F5", "#2B5BC8", "#12307F"], metal: ["#FFFFFF", "#BFC6E6", "#656C9E"] }));
