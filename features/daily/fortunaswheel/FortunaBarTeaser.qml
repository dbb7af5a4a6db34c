import Casino.FortunasWheel

FortunaTeaser {
    Shine { x: 8; y: 8; width: 60; height: 60; scale: 0.7; running: true; loops: 4; rest: 8000 }
}
