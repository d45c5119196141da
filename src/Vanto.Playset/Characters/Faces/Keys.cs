namespace VantoPlayset.Rigs;

/// <summary>Which mesh of an expression a part of a face shows.</summary>
public enum FacePartKey
{
    Eye,
    Pupil,
    Mouth,
}

/// <summary>Which part of a body a mesh shows.</summary>
public enum BodyPartKey
{
    Torso,
    Skull,
    Leg,
    Arm,
    Ear,
    Tail,
}
