const P = require("paint");

exports["update-reminder/stage"] = P.stage(["#9FD8FF", "#4A6BF0", "#3A22A8", "#170C54"], () => {
    P.motes(40, 3, 0, 0, 308, 360, "#FFFFFF");
    P.kit("1fa90", 56, 58, 70);
    P.glow(70, 330, 120, 110, "#FFB040", 0.9);
    P.rect(0, 430, 308, 34, "#D8C8EC");
    for (const [x, y, size] of [[250, 420, 190], [40, 400, 200], [150, 440, 220]]) P.kit("2601-fe0f", x, y, size);
});
