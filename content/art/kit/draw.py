"""Draws everything anew, each script in its turn: python3 draw.py [FOLDER]   (FOLDER is this kit's own content/art if none is named)"""
import os, subprocess, sys

# What a later script finishes, an earlier one begins.
SCRIPTS = [('rooms', ''), ('alive', ''), ('creator', 'creator'), ('more_cast', ''), ('dressing', 'dressing'), ('gate', 'ui'),
           ('blocks', 'pieces'), ('food', 'pieces'), ('toys', 'pieces'), ('wear', 'pieces'), ('cast1', 'cast'), ('cast2', 'cast'), ('cast3', 'cast')]

def draw(art):
    kit = os.path.dirname(os.path.abspath(__file__))
    for name, folder in SCRIPTS:
        into = os.path.join(art, folder); os.makedirs(into, exist_ok=True)
        subprocess.run([sys.executable, '-B', os.path.join(kit, name+'.py'), *([art] if name == 'more_cast' else []), into], check=True)
if __name__ == '__main__': draw(sys.argv[1] if len(sys.argv) > 1 else os.path.join(os.path.dirname(os.path.abspath(__file__)), os.pardir))
