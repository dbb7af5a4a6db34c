const P = require("paint");
const { SKINS, stone } = require("./parts.js");

for (const [name, { look, light, wing }] of Object.entries(SKINS)) {
    const chest = `fortunachest/chests/${name}`;
    exports[`${chest}/ft_challenge_chest`] = P.picture(300, 270, () => P.chest(150, 250, 256, { ...look, shade: [148, 20] }));
    exports[`${chest}/chest_open_sequence/chestopen_sprite`] = P.picture(440, 480, () => P.chest(220, 450, 380, { ...look, shade: [218, 30], open: true }));
    exports[`${chest}/ft_chest_glow`] = P.picture(460, 400, () => {
        P.glow(230, 210, 230, 190, light, 1);
        P.sparkles([[60, 110, 16], [400, 90, 20], [110, 320, 12], [360, 300, 14], [230, 40, 18]], light);
    }, { density: 1 });
    exports[`${chest}/ft_fortuna_body`] = P.picture(300, 300, () => {
        P.glow(150, 160, 140, 140, light, 0.35);
        P.kit("1f9da-200d-2640-fe0f", 150, 150, 290, { shadow: 6 });
    });
    // The left one; the right one is its mirror image.
    exports[`${chest}/ft_fortuna_wing`] = P.picture(200, 260, () => {
        const feather = (turn, length, wide) => P.at(186, 150, 1, turn, () => {
            P.curve(
                [0, 0, -wide, -length * 0.3, -wide, -length * 0.85, 0, -length, wide * 0.7, -length * 0.8, wide * 0.6, -length * 0.3, 0, 0],
                P.down(-length, 0, wing));
            P.stroke(P.alpha(wing[2], 0.7), 2);
            P.line([0, -8, -wide * 0.15, -length * 0.86], P.alpha("#FFFFFF", 0.7), 2);
        });
        for (const [turn, length, wide] of [[-128, 96, 22], [-104, 126, 24], [-82, 150, 26], [-62, 168, 27], [-44, 172, 26]])
            feather(turn, length, wide);
    });
}

exports["fortunachest/stone 0"] = P.picture(80, 80, () => stone(40, 39, 34, false));
exports["fortunachest/stone 1"] = P.picture(140, 140, () => stone(70, 69, 34, true)); // with its light

// By the number of tasks that are done.
for (const done of P.range(4))
    exports[`fortunachest/icons/chest ${done}`] = P.picture(160, 160, () => {
        if (done === 3) P.glow(80, 76, 80, 76, "#FFE27A", 0.9);
        P.chest(80, 124, 128, SKINS.normalchest.look);
        for (const i of P.range(3)) stone(80 + (i - 1) * 42, i === 1 ? 132 : 127, 20, i < done);
    });

const card = colors => P.picture(652, 164, () => {
    P.box(0, 3, 652, 161, 22, P.alpha("#04142A", 0.55));
    P.box(0, 0, 652, 160, 22, P.down(0, 160, [P.mix(colors[0], "#FFFFFF", 0.55), colors[0], colors[1]], [0, 0.3, 1]));
    P.box(1.5, 2, 649, 157, 21, P.down(0, 160, colors));
}, { density: 1.5 });
exports["fortunachest/card"] = card(["#14688A", "#0C3260"]);
exports["fortunachest/card done"] = card(["#12806E", "#0A4A4F"]);
exports["fortunachest/card swap"] = card(["#5238BE", "#2A1878"]);

exports["fortunachest/swap"] = P.picture(40, 40, () => {
    for (const turn of [0, 180])
        P.at(20, 20, 1.1, turn - 20, () => {
            P.x.beginPath();
            P.x.arc(0, 0, 12, Math.PI * 1.12, Math.PI * 1.8);
            P.stroke("#F2EEFF", 4);
            P.poly([14, -1, 15, -13, 3.5, -6], "#F2EEFF");
        });
});

exports["fortunachest/upgrade plate"] = P.picture(316, 520, () => {
    P.box(0, 3, 316, 517, 24, P.alpha("#04142A", 0.55));
    P.box(0, 0, 316, 516, 24, P.down(0, 516, P.GOLD));
    P.box(3, 3, 310, 510, 21, P.down(0, 516, ["#14688A", "#0C3260", "#0A2148"]));
});

// The two dearer chests, each on a stage of its own light.
for (const [name, colors] of Object.entries({ red: ["#FFC0A0", "#E8506A", "#8A1A4A", "#3F0A3A"], gold: ["#FFF6C9", "#FFC43A", "#C9700A", "#5A2500"] }))
    exports[`fortunachest/upgrade ${name}`] = P.picture(316, 330, () => {
        P.rect(0, 0, 316, 330, P.rad(158, 170, 260, colors));
        P.rays(158, 170, 280, 14, "#FFFFFF", 0.35);
        P.plinth(158, 284, 124, 18, 24, ["#8AE0CC", "#17808A", "#0A3A55"], P.GOLD_ROD);
        P.chest(158, 292, 220, SKINS[`${name}chest`].look);
        P.sparkles([[50, 70, 12], [266, 90, 15], [240, 40, 9]]);
        P.corners(18);
    });

// Behind the task in the panel beside a game.
exports["fortunachest/panel"] = P.picture(300, 636, () => {
    P.rect(0, 0, 300, 636, P.down(0, 636, ["#0E3A62", "#0F5F7E", "#0C3260", "#0A1F48"]));
    P.glow(150, 170, 170, 150, "#FFD98A", 0.55);
    P.rays(150, 170, 260, 14, "#FFF0B8", 0.22);
    P.plinth(150, 214, 116, 16, 26, ["#8AE0CC", "#17808A", "#0A3A55"], P.GOLD_ROD);
    P.corners(22);
});
