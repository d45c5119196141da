"""The card of the parental gate and the niche of one digit. Usage: python3 gate.py FOLDER"""
import sys
from kit import *

def card():
    face = arch(700, 630, 44, 290, y=-12)
    ring = [seed(322*math.cos(a), -352-262*math.sin(a), 26, 9, -math.degrees(a))
            for side in (0, 1) for a in (math.radians(abs(180*side-d)) for d in (38, 48, 58, 68))]
    return svg((-352, -644, 704, 646), G('GateCard',
        P('oakshade', arch(700, 630, 44, 290)), P('paper', face),
        P('floor', shade(face, 1.05, 3.8, -20, 2, n=6, L=20)), *(P('oak', s) for s in ring)))

def niche():
    return svg((-40, -92, 80, 94), G('GateNiche', P('floorshade', arch(76, 90, 12)), P('floor', arch(72, 85, 11, x=2))))

for name, drawing in (('GateCard', card()), ('GateNiche', niche())):
    with open(f'{sys.argv[1]}/{name}.svg', 'w') as file: file.write(drawing)
