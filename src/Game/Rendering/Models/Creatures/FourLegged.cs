/*
 * Builds the clay model of a four-legged animal around three points, the hip, the shoulder and the
 * head, which are computed from the proportions whenever they are read. Shape presses the trunk in
 * two halves that meet in the middle, then adds legs, tail and head, and reports the points to the
 * traits that Recipe adds afterwards. Pieces go to the bone opened last, so each step opens its
 * bone before pressing. The young are a copy with other numbers, and everything that hangs on the
 * three points moves with them.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Fennic.Rendering.Models.Creatures.Traits;
using Halvorn.Fennic.Rendering.Models.Motions;

namespace Halvorn.Fennic.Rendering.Models.Creatures;

/// <summary>
/// The body plan of everything on four legs, from squirrel to elephant. Bones: body, chest, neck, head with eyes, mouth and ears, a tail of
/// three, and for each leg an upper part and a shin, such as "legFrontLeft" and "shinFrontLeft".
/// </summary>
public sealed record FourLegged : Creature
{
    /// <summary>Height of the spine, how much the shoulder is above it, and the distance between them.</summary>
    public float Back { get; init; } = 0.5f;
    public float Slope { get; init; } = 0.02f;
    public float Length { get; init; } = 0.46f;

    /// <summary>Thickness at the hip, in the middle and at the chest.</summary>
    public float Girth { get; init; } = 0.2f;
    public float Waist { get; init; } = 0.2f;
    public float Chest { get; init; } = 0.21f;

    /// <summary>Where the middle of the head is, seen from the shoulder: upward and forward.</summary>
    public Vector2 Neck { get; init; } = new(0.18f, 0.24f);
    public float NeckGirth { get; init; } = 0.14f;

    public float Head { get; init; } = 0.25f;
    /// <summary>How far the muzzle stands out of the head, and how thick it is.</summary>
    public Vector2 Muzzle { get; init; } = new(0.07f, 0.11f);
    /// <summary>Round cheeks, as a share of the head.</summary>
    public float Cheeks { get; init; }
    /// <summary>
    /// Lets the markings of the coat run over the head; otherwise it has the plain coat.
    /// </summary>
    public bool MarkedHead { get; init; }

    /// <summary>Ears: length, width, and how far they lean outward in degrees.</summary>
    public Vector3 Ear { get; init; } = new(0.15f, 0.16f, 42);
    public bool PointedEars { get; init; }

    public float Leg { get; init; } = 0.08f;
    public float Foot { get; init; } = 0.09f;
    /// <summary>How much thicker the hind legs are at the top.</summary>
    public float Thigh { get; init; } = 1;

    /// <summary>It doesn't walk, it hops.</summary>
    public bool Hops { get; init; }
    /// <summary>
    /// Passed on to the motions together with Hops; the shape doesn't depend on either.
    /// </summary>
    public Idling Idle { get; init; }

    /// <summary>Tail: length, thickness at the root, in the middle and at the end.</summary>
    public float Tail { get; init; } = 0.4f;
    public Vector3 TailGirth { get; init; } = new(0.035f, 0.03f, 0.028f);
    /// <summary>How steeply it rises at its root, in the middle and at the end, in degrees; above 90 it leans ahead.</summary>
    public Vector3 TailLift { get; init; } = new(-40, -25, -10);
    public bool TailRings { get; init; }

    /// <summary>
    /// Belly and Face fall back to Light when null.
    /// </summary>
    public Paint? Belly { get; init; }
    public Paint? Face { get; init; }
    public Paint? Ears { get; init; }
    /// <summary>
    /// Null takes Legs, and then the coat without markings.
    /// </summary>
    public Paint? Feet { get; init; }
    public Paint? Legs { get; init; }
    /// <summary>
    /// Colours the last piece of the tail, or all of a tail shorter than 0.1. Rings go first: they
    /// make the last piece dark.
    /// </summary>
    public Paint? TailTip { get; init; }
    public Paint? Nose { get; init; }

    /// <summary>
    /// The defaults are 0.95 high and 0.46 + 0.2 + 0.56 = 1.22 long, so the length counts. The
    /// inner Max keeps the chest as the front end when the head is held back over it. Ears and tail
    /// aren't counted.
    /// </summary>
    protected override float Extent => Math.Max(Back + Slope + Neck.X + Head, Length + Girth + Math.Max(Chest, Neck.Y + Head + Muzzle.X));
    protected override float Blend => Girth * 0.4f;

    /// <summary>
    /// The spine is centred on z = 0, with the hip behind and the shoulder ahead.
    /// </summary>
    private Vector3 Hip => new(0, Back, -Length / 2);
    private Vector3 Shoulder => new(0, Back + Slope, Length / 2);
    private Vector3 HeadAt => Shoulder + new Vector3(0, Neck.X, Neck.Y);

    public override Repertoire Repertoire => FourLeggedMotions.Of(Hops, Idle);

    /// <summary>
    /// Back also shortens the legs, as their tops and knees are taken from it. Leg and Foot stay as
    /// they are, which makes the legs look sturdier.
    /// </summary>
    protected override Creature Young => this with
    {
        Size = Size * 0.6f, Head = Head * 1.25f, Eye = Eye * 1.15f, Neck = Neck * new Vector2(0.78f, 0.95f), Back = Back * 0.86f,
        Length = Length * 0.84f, Muzzle = Muzzle * new Vector2(0.75f, 1.05f), Ear = Ear * new Vector3(1.1f, 1.15f, 1), Tail = Tail * 0.75f,
    };

    /// <summary>
    /// Works from the numbers alone, so it can be asked without a model, and AddEars ends its
    /// leaves here too. The default is 0.215 + 0.15 = 0.365 from the middle of the head, times the
    /// direction of the ear.
    /// </summary>
    internal Vector3 EarTip(float x) => HeadAt + EarWay(x) * (Head * 0.86f + Ear.X);

    protected override Anatomy Shape(ClayModel model)
    {
        var (hip, shoulder, head) = (Hip, Shoulder, HeadAt);
        var middle = (hip + shoulder) / 2;
        var belly = Belly ?? Light;
        var down = new Vector3(0, -0.3f, 0);

        // Body and chest share the middle as their joint, so the front half can bend against the
        // hind one. The belly limbs lie 0.3 of the thickness lower at 0.8 or 0.82 of it, and so
        // stand out by about a tenth below but not at the sides.
        model.Bone("body", "", middle).Limb(middle, hip, Waist, Girth, Coat.Marked)
            .Limb(middle + down * Waist, hip + down * Girth, Waist * 0.82f, Girth * 0.8f, belly)
            .Bone("chest", "body", middle).Limb(middle, shoulder, Waist, Chest, Coat.Marked)
            .Limb(middle + down * Waist, shoulder + down * Chest, Waist * 0.82f, Chest * 0.82f, belly)
            .Bone("neck", "chest", shoulder)
            .Limb(
                shoulder + new Vector3(0, Chest * 0.2f, 0), head - new Vector3(0, Head * 0.3f, Head * 0.2f), Chest * 0.72f, NeckGirth,
                Coat.Marked);
        AddLegs(model);
        AddTail(model);
        var snout = AddHead(model, head);
        return new Anatomy(this, head, Head, snout, shoulder, Chest, hip, Girth) { Neck = NeckGirth };
    }

    private Vector3 AddHead(ClayModel model, Vector3 head)
    {
        var face = Face ?? Light;
        var muzzle = head + new Vector3(0, -Head * 0.3f, Head * 0.62f);
        // The muzzle starts inside the head, and its end lies 0.84 of Head plus Muzzle.X ahead of
        // the middle: 0.28 by default. Nose, smile and mouth are placed from this end in units of
        // Muzzle.Y, so they follow a thicker muzzle.
        var snout = muzzle + new Vector3(0, -Muzzle.X * 0.25f, Muzzle.X + Head * 0.22f);
        model.Bone("head", "neck", head - new Vector3(0, Head * 0.4f, Head * 0.4f))
            .Ball(head, Head, MarkedHead ? Coat.Marked : Coat, thin: new(1.06f, 0, 0))
            .Limb(muzzle, snout, Muzzle.Y * 1.1f, Muzzle.Y, face, Head * 0.22f);
        if (Cheeks > 0)
            foreach (var (_, x) in ClayModel.Sides)
                model.Ball(head + new Vector3(x * 0.62f, -0.4f, 0.3f) * Head, Head * Cheeks, face, Head * 0.2f);

        // A trunk takes the place of nose and smile. The test reads the traits of this very copy,
        // so a form whose traits leave the trunk out gets both.
        if (!Traits.OfType<Trunk>().Any())
        {
            model.Add(Lathe.Ball((Nose ?? Dark).Shiny, Muzzle.Y * 0.42f, 8, 4)
                .Scaled(1.25f, 0.8f, 0.8f).At(snout + new Vector3(0, 0.55f, 0.72f) * Muzzle.Y));
            Features.Smile(model, Dark, snout + new Vector3(0, -0.16f, 0.97f) * Muzzle.Y, Muzzle.Y);
        }
        AddEars(model, head);
        Features.Eyes(model, head, Head * Eye, EyeTurn, 10, ring: EyeRing);
        model.Bone("mouth", "head", snout + new Vector3(0, -0.7f, 0.7f) * Muzzle.Y);
        return snout;
    }

    private void AddEars(ClayModel model, Vector3 head)
    {
        if (Ear.X <= 0) return;
        foreach (var (side, x) in ClayModel.Sides)
        {
            // The root is at 0.8 of the radius, inside the head, so that no gap shows where the
            // ear begins.
            var (root, tip) = (head + EarWay(x) * Head * 0.80f, EarTip(x));
            // Moves the inner leaf forward by 0.11 of the width, 0.0176 by default, so that it
            // lies before the outer one and isn't swallowed by it.
            var (facing, inside) = (new Vector3(x * 0.35f, 0.1f, 1), new Vector3(x * 0.01f, 0, Ear.Y * 0.11f));
            model.Bone("ear" + side, "head", root, loose: 0.12f)
                .Add(
                    Features.Leaf(Coat, root, tip, Ear.Y, facing, 0.42f, !PointedEars, 10),
                    Features.Leaf(
                        Ears ?? Coat.Times(0.75f), Vector3.Lerp(root, tip, 0.1f) + inside, Vector3.Lerp(root, tip, 0.84f) + inside,
                        Ear.Y * 0.66f, facing, 0.40f, !PointedEars, 10));
        }
    }

    private Vector3 EarWay(float x)
    {
        // The angle is measured from straight up, so the sine goes outward: 42 degrees give 0.67
        // outward and 0.74 upward, and 0 degrees an upright ear.
        var (outward, upward) = MathF.SinCos(Ear.Z * MathF.PI / 180);
        return new Vector3(x * outward, upward, -0.1f);
    }

    private void AddLegs(ClayModel model)
    {
        // Front legs hang on the chest and hind legs on the body, so each pair follows its half of
        // the trunk. Thigh widens just the top of the hind legs; the knee keeps the thickness Leg.
        foreach (var (side, x) in ClayModel.Sides)
        foreach (var (end, parent, root, girth, thigh) in new[]
            { ("Front", "chest", Shoulder, Chest, 1), ("Back", "body", Hip, Girth, Thigh) })
        {
            var top = root + new Vector3(x * girth * 0.56f, -girth * 0.25f, 0);
            var knee = new Vector3(x * girth * 0.62f, Back * 0.42f, root.Z + (end == "Front" ? 0.01f : -0.02f));
            // The middle of the foot is at 0.8 of its radius and the foot is flattened to 0.85,
            // which puts the sole about at height 0.
            var foot = new Vector3(x * girth * 0.62f, Foot * 0.8f, root.Z);
            model.Bone("leg" + end + side, parent, top).Limb(top, knee, Leg * 1.35f * thigh, Leg, Legs ?? Coat.Marked)
                .Bone("shin" + end + side, "leg" + end + side, knee).Limb(knee, foot, Leg, Leg * 0.92f, Legs ?? Coat.Marked)
                .Limb(
                    foot, foot + new Vector3(0, -Foot * 0.08f, Foot * 0.45f), Foot, Foot * 0.8f, Feet ?? Legs ?? Coat,
                    thin: new(0, 0.85f, 0));
        }
    }

    private void AddTail(ClayModel model)
    {
        if (Tail <= 0) return;
        // Must stay twice the number of tail bones, as each bone carries two pieces.
        const int pieces = 6;
        string[] bones = ["body", "tail", "tailMiddle", "tailTip"];
        // Thin or ringed tails are made of tubes, which keep the edge between two paints; thicker
        // ones are limbs that melt together.
        var solid = TailRings || TailGirth.Y < 0.07f;
        var at = Hip + new Vector3(0, Girth * 0.45f, -Girth * 0.72f);
        for (var i = 0; i < pieces; i++)
        {
            // Pieces 0, 2 and 4 open the next bone at the current end, with a looseness of 0.2,
            // 0.4 and 0.6.
            if (i % 2 == 0) model.Bone(bones[i / 2 + 1], bones[i / 2], at, loose: 0.2f + 0.1f * i);
            // Taken at the middle of the piece: the default curve starts with -37.5 degrees and
            // ends with -12.5.
            var lift = Along(TailLift, (i + 0.5f) / pieces) * MathF.PI / 180;
            // Above 90 degrees the cosine turns negative, so the piece goes forward over the back.
            var next = at + new Vector3(0, MathF.Sin(lift), -MathF.Cos(lift)) * (Tail / pieces);
            var paint = TailRings && i % 2 == 1 ? Dark : TailTip is { } tip && (i == pieces - 1 || Tail < 0.1f) ? tip : Coat.Marked;
            // The end of one piece and the start of the next read the same point of the curve, so
            // the tail has no steps. Without the cast the division would be of whole numbers and
            // give 0 for nearly every piece.
            var (thick, thin) = (Along(TailGirth, i / (float)pieces), Along(TailGirth, (i + 1) / (float)pieces));
            if (solid) model.Add(Features.Tube(paint, at, next, thick, thin, closed: i == pieces - 1, TailRings ? 10 : 7));
            else model.Limb(at, next, thick, thin, paint, TailGirth.Y * 0.4f);
            at = next;
        }

        static float Along(Vector3 curve, float way) =>
            way < 0.5f ? float.Lerp(curve.X, curve.Y, way * 2) : float.Lerp(curve.Y, curve.Z, way * 2 - 1);
    }
}
