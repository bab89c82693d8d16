using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>
/// The body plan of everything on four legs, from fox to elephant. Bones: body; neck, head, ears; tail;
/// and for each leg an upper part and a shin, such as "legFrontLeft" and "shinFrontLeft".
/// </summary>
public sealed record FourLegged(string Name, Paint Coat)
{
    /// <summary>Height of the spine, distance from hip to shoulder, thickness at the hip and at the chest.</summary>
    public float Back { get; init; } = 0.5f;
    public float Length { get; init; } = 0.46f;
    public float Girth { get; init; } = 0.22f;
    public float Chest { get; init; } = 0.23f;

    /// <summary>Where the middle of the head is, seen from the shoulder: upward and forward.</summary>
    public Vector2 Neck { get; init; } = new(0.18f, 0.24f);
    public float NeckGirth { get; init; } = 0.15f;

    public float Head { get; init; } = 0.25f;
    /// <summary>How far the muzzle stands out of the head, and how thick it is.</summary>
    public Vector2 Muzzle { get; init; } = new(0.07f, 0.11f);
    public float Eye { get; init; } = 0.047f;
    /// <summary>How far apart the eyes are, in degrees; hunters look forward, grazers sideways.</summary>
    public float EyeTurn { get; init; } = 33;

    /// <summary>Lifts the eyes out of dark markings.</summary>
    public Paint? EyeRing { get; init; }
    public bool MarkedHead { get; init; }

    /// <summary>Ears: length, width, and how far they lean outward in degrees.</summary>
    public Vector3 Ear { get; init; } = new(0.17f, 0.18f, 42);
    public bool PointedEars { get; init; }

    public float Leg { get; init; } = 0.085f;
    public float Foot { get; init; } = 0.09f;
    /// <summary>Where the tail ends, seen from the rump: upward and backward.</summary>
    public Vector2 Tail { get; init; } = new(-0.3f, 0.24f);
    public float TailGirth { get; init; } = 0.03f;
    public bool BushyTail { get; init; }

    public Paint? Belly { get; init; }
    public Paint? Feet { get; init; }
    public Paint? Legs { get; init; }
    public Paint? Face { get; init; }
    public Paint? Ears { get; init; }
    public Paint? Tuft { get; init; }
    /// <summary>Left out by what has a trunk.</summary>
    public Paint? Nose { get; init; } = Palette.Nose;
    public Markings Markings { get; init; }
    public float Size { get; init; } = 1;

    /// <summary>What only this species has: a mane, a trunk, horns. Gets the model, the numbers, and the middle of the head.</summary>
    public Action<ClayModel, FourLegged, Vector3>? Special { get; init; }

    /// <summary>The same animal as a baby: half as big, with a large head, big eyes and short legs.</summary>
    public FourLegged Baby(string name) => this with
    {
        Name = name, Size = Size * 0.58f, Head = Head * 1.3f, Eye = Eye * 1.45f, Neck = Neck * new Vector2(0.72f, 0.95f),
        Back = Back * 0.84f, Length = Length * 0.84f, Muzzle = Muzzle * new Vector2(0.85f, 1.1f), Ear = Ear * new Vector3(1.15f, 1.15f, 1),
        Tail = Tail * 0.75f,
    };

    public Pose Walking() => new("walks",
        ("legFrontLeft", -26, 0, 0), ("shinFrontLeft", 12, 0, 0), ("legFrontRight", 22, 0, 0), ("shinFrontRight", 14, 0, 0),
        ("legBackLeft", 24, 0, 0), ("shinBackLeft", 10, 0, 0), ("legBackRight", -22, 0, 0),
        ("neck", 4, 6, 0), ("tail", -12, 14, 0))
    {
        Shift = new Vector3(0, -0.045f * Back * Size, 0),
    };

    /// <summary>Down on the belly, paws ahead, and a look around.</summary>
    public Pose Lying() => new("lies",
        ("legFrontLeft", -78, -5, 0), ("shinFrontLeft", -12, 0, 0), ("legFrontRight", -78, 5, 0), ("shinFrontRight", -12, 0, 0),
        ("legBackLeft", -76, -20, 0), ("shinBackLeft", -14, 0, 0), ("legBackRight", -76, 20, 0), ("shinBackRight", -14, 0, 0),
        ("neck", -4, 8, 0), ("tail", 24, 60, 0))
    {
        Shift = new Vector3(0, (Girth * 1.02f - Back) * Size, 0),
    };

    /// <summary>Head down to the water; long legs spread for it.</summary>
    public Pose Drinking(float reach, float spread = 6) => new("drinks",
        ("neck", reach, 0, 0), ("head", -reach * 0.32f, 0, 0),
        ("legFrontLeft", -spread * 0.6f, 0, -spread), ("legFrontRight", spread * 0.4f, 0, spread), ("tail", 0, -24, 0));

    /// <summary>On its bottom like a plush bear.</summary>
    public Pose Sitting() => new("sits",
        ("body", -58, 0, 0), ("neck", 34, 0, 0), ("head", 16, 0, 0),
        ("legFrontLeft", 8, 0, 14), ("legFrontRight", 8, 0, -14), ("legBackLeft", -24, -18, 0), ("legBackRight", -24, 18, 0))
    {
        Shift = new Vector3(0, (Girth * 0.98f + Length * 0.42f - Back) * Size, 0),
    };

    public ClayModel Recipe()
    {
        var model = new ClayModel(Name) { Markings = Markings, Size = Size, Blend = Girth * 0.4f };
        var hip = new Vector3(0, Back, -Length / 2);
        var shoulder = new Vector3(0, Back + 0.02f, Length / 2);
        var head = shoulder + new Vector3(0, Neck.X, Neck.Y);
        var belly = Belly ?? Coat;

        model.Bone("body", "", (hip + shoulder) / 2)
            .Limb(hip, shoulder, Girth, Chest, Coat.Marked)
            .Limb(hip - new Vector3(0, Girth * 0.3f, 0), shoulder - new Vector3(0, Chest * 0.28f, 0), Girth * 0.8f, Chest * 0.82f, belly);

        model.Bone("neck", "body", shoulder)
            .Limb(
                shoulder + new Vector3(0, Chest * 0.2f, 0), head - new Vector3(0, Head * 0.3f, Head * 0.2f), Chest * 0.72f, NeckGirth,
                Coat.Marked);

        AddHead(model, head);
        AddLegs(model);

        var rump = hip + new Vector3(0, Girth * 0.45f, -Girth * 0.72f);
        var tip = rump + new Vector3(0, Tail.X, -Tail.Y);
        var middle = (rump + tip) / 2 + new Vector3(0, -0.1f, -0.5f) * Vector3.Distance(rump, tip) * 0.3f;
        model.Bone("tail", "body", rump);
        if (BushyTail) model.Add(Features.Leaf(Coat, rump, tip, TailGirth * 2, Vector3.UnitX, 0.9f, true, 9));
        else
            model.Add(
                Lathe.Rod(Coat, rump, middle, TailGirth * 1.2f, TailGirth, 7),
                Lathe.Rod(Coat, middle, tip, TailGirth, TailGirth * 0.9f, 7));
        if (Tuft is { } tuft)
            model.Add(Features.Leaf(
                tuft, tip + (rump - tip) * (BushyTail ? 0.35f : 0.1f), tip + (tip - rump) * 0.12f, TailGirth * (BushyTail ? 1.85f : 4),
                Vector3.UnitX, 0.9f, true, 8));

        Special?.Invoke(model, this, head);
        return model;
    }

    private void AddHead(ClayModel model, Vector3 head)
    {
        var face = Face ?? Coat;
        var muzzle = head + new Vector3(0, -Head * 0.3f, Head * 0.62f);
        var snout = muzzle + new Vector3(0, -Muzzle.X * 0.25f, Muzzle.X + Head * 0.22f);
        model.Bone("head", "neck", head - new Vector3(0, Head * 0.4f, Head * 0.4f))
            .Ball(head, Head, MarkedHead ? Coat.Marked : Coat, thin: new(1.06f, 0, 0))
            .Limb(muzzle, snout, Muzzle.Y * 1.1f, Muzzle.Y, face, Head * 0.22f);
        if (Nose is { } nose)
        {
            var noseTip = snout + new Vector3(0, Muzzle.Y * 0.55f, Muzzle.Y * 0.72f);
            model.Add(Lathe.Ball(nose.Shiny, Muzzle.Y * 0.42f, 8, 4).Scaled(1.25f, 0.8f, 0.8f).At(noseTip));
            Features.Smile(model, nose, snout + new Vector3(0, -Muzzle.Y * 0.16f, Muzzle.Y * 0.97f), Muzzle.Y);
        }
        Features.Eyes(model, head, Head, Eye, EyeTurn, 10, EyeRing);

        foreach (var (side, x) in ClayModel.Sides)
        {
            var lean = Ear.Z * MathF.PI / 180;
            var outward = new Vector3(x * MathF.Sin(lean), MathF.Cos(lean), -0.1f);
            var (root, tip) = (head + outward * Head * 0.80f, head + outward * (Head * 0.86f + Ear.X));
            var (facing, inside) = (new Vector3(x * 0.35f, 0.1f, 1), new Vector3(x * 0.01f, 0, Ear.Y * 0.11f));
            model.Bone("ear" + side, "head", root)
                .Add(
                    Features.Leaf(Coat, root, tip, Ear.Y, facing, 0.42f, !PointedEars, 8),
                    Features.Leaf(
                        Ears ?? Coat.Times(0.75f), Vector3.Lerp(root, tip, 0.1f) + inside, Vector3.Lerp(root, tip, 0.84f) + inside,
                        Ear.Y * 0.66f, facing, 0.40f, !PointedEars, 8));
        }
    }

    private void AddLegs(ClayModel model)
    {
        var legs = Legs ?? Coat.Marked;
        foreach (var (side, x) in ClayModel.Sides)
        foreach (var (end, z, girth) in new[] { ("Front", Length / 2, Chest), ("Back", -Length / 2, Girth) })
        {
            var top = new Vector3(x * girth * 0.56f, Back - girth * 0.25f, z);
            var knee = new Vector3(x * girth * 0.62f, Back * 0.42f, z + (end == "Front" ? 0.01f : -0.02f));
            var foot = new Vector3(x * girth * 0.62f, Foot * 0.8f, z);
            model.Bone("leg" + end + side, "body", top).Limb(top, knee, Leg * 1.35f, Leg, legs)
                .Bone("shin" + end + side, "leg" + end + side, knee).Limb(knee, foot, Leg, Leg * 0.92f, legs)
                .Limb(foot, foot + new Vector3(0, -Foot * 0.08f, Foot * 0.45f), Foot, Foot * 0.8f, Feet ?? Coat, thin: new(0, 0.85f, 0));
        }
    }
}
