/*
 * Builds the clay model of a bird from proportions measured from the hip. Recipe in Creature calls
 * Shape, which presses the body first and then passes points for chest, head and hip to the steps
 * that add head, wings and legs. Pieces belong to the bone opened last, so parents come before
 * children and the order of calls decides what moves with what. A chest that is more above the hip
 * than ahead of it makes the bird upright, which changes its taper, tail and wings.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Fennic.Rendering.Models.Motions;

namespace Halvorn.Fennic.Rendering.Models.Creatures;

/// <summary>
/// The body plan of birds: an egg on two legs. Bones: body, neck, nape, head with eyes and mouth, tail, wings with tips, legs with shins.
/// </summary>
public sealed record Bird : Creature
{
    /// <summary>Height of the hip, and where the chest and the head are, seen from there: upward and forward.</summary>
    public float Hip { get; init; } = 0.3f;
    /// <summary>
    /// Besides placing the chest, the two numbers choose the stance, as Upright compares them.
    /// </summary>
    public Vector2 Chest { get; init; } = new(0.03f, 0.16f);
    public Vector2 Head { get; init; } = new(0.2f, 0.2f);
    public float Girth { get; init; } = 0.13f;
    public float HeadSize { get; init; } = 0.1f;

    /// <summary>A long neck swings back and forth like an S by so much.</summary>
    public float NeckSwing { get; init; }
    public float NeckGirth { get; init; } = 0.06f;

    /// <summary>Length and thickness of the beak; a bent one points down at its end.</summary>
    public Vector2 Beak { get; init; } = new(0.09f, 0.035f);
    public bool BentBeak { get; init; }
    public Paint BeakPaint { get; init; } = Palette.Beak;
    /// <summary>
    /// Shows on the hook of a bent beak; null falls back to BeakPaint, and a straight beak ignores
    /// it.
    /// </summary>
    public Paint? BeakTip { get; init; }

    public Paint Legs { get; init; } = Palette.Beak;
    public float LegGirth { get; init; } = 0.02f;
    public float Wing { get; init; } = 0.24f;
    /// <summary>Flippers don't fold.</summary>
    public bool Flippers { get; init; }
    public bool Flies { get; init; } = true;
    public Paint? Wings { get; init; }
    /// <summary>
    /// Null takes the wing paint times 0.9. Flippers have no tip and ignore it.
    /// </summary>
    public Paint? WingTips { get; init; }
    public float Tail { get; init; } = 0.1f;
    public Paint? TailPaint { get; init; }
    public Paint? NeckPaint { get; init; }
    public Paint? HeadPaint { get; init; }

    /// <summary>Chest and belly have the light paint.</summary>
    public bool LightFront { get; init; }

    /// <summary>
    /// The default bird is 0.3 + 0.2 + 0.1 = 0.6 high and 0.13 + 0.2 + 0.1 + 0.09 = 0.52 long, so
    /// 0.6 counts. Recipe divides Size by it, so a longer neck changes the proportions but not the
    /// size in the park.
    /// </summary>
    protected override float Extent => Math.Max(Hip + Head.X + HeadSize, Girth + Head.Y + HeadSize + Beak.X);
    protected override float Blend => 0.05f;

    private bool Upright => Chest.X > Chest.Y;

    /// <summary>
    /// The comparison is strict: the default hip of 0.3 doesn't pass. The young have 0.85 of the
    /// hip, so an adult at 0.34 passes while its young at 0.289 doesn't.
    /// </summary>
    public override Repertoire Repertoire => BirdMotions.Of(Flies, Flippers, Hip > 0.3f);

    /// <summary>
    /// The right-hand sides read the adult, so the wings mix Light with the adult's coat and not
    /// with the new one. Clearing HeadPaint and NeckPaint lets both fall back to the young coat.
    /// </summary>
    protected override Creature Young => this with
    {
        Coat = Light.Towards(Coat, 0.35f), HeadPaint = null, NeckPaint = null, Wings = Light.Towards(Coat, 0.5f), WingTips = null,
        Size = Size * 0.55f, HeadSize = HeadSize * 1.25f, Eye = Eye * 1.15f, Head = Head * 0.84f, Beak = Beak * new Vector2(0.75f, 1),
        Hip = Hip * 0.85f, Tail = Tail * 0.5f,
    };

    protected override Anatomy Shape(ClayModel model)
    {
        var hip = new Vector3(0, Hip, 0);
        var chest = hip + new Vector3(0, Chest.X, Chest.Y);
        var head = hip + new Vector3(0, Head.X, Head.Y);

        model.Bone("body", "", hip).Limb(hip, chest, Girth, Girth * (Upright ? 0.85f : 0.92f), Coat.Marked);
        // Needs the body limb above, as the front is placed on the skin of what has been pressed
        // so far. It is then sunk by 0.3 of Girth, so that a shallow bulge remains.
        if (LightFront)
            model.Add(Lathe.Ball(Light, 1, 14, 8).Scaled(Girth * 0.74f, (chest.Y - hip.Y + Girth * 1.5f) / 2, Girth * 0.4f).Turned(nod: -5)
                .At(Features.OnSkin(model, (hip + chest) / 2, 0, -6) - new Vector3(0, 0, Girth * 0.3f)));
        var rump = hip + new Vector3(0, 0.02f, -Girth * 0.6f);
        // An upright bird lets its tail fall by 0.75 of the length; others carry it nearly level,
        // falling by 0.05.
        model.Bone("tail", "body", rump, loose: 0.1f)
            .Limb(
                rump, hip + new Vector3(0, -Tail * (Upright ? 0.75f : 0.05f), -Girth * 0.7f - Tail), Girth * 0.5f, 0.025f,
                TailPaint ?? Wings ?? Coat);

        AddHead(model, chest, head);
        AddWings(model, Upright ? chest : Vector3.Lerp(hip, chest, 0.8f));
        AddLegs(model, hip);
        // The snout repeats the formula for the root of the beak in AddHead. Change both together,
        // or traits stuck onto the beak come off it.
        return new Anatomy(this, head, HeadSize, head + new Vector3(0, -0.12f, 0.85f) * HeadSize, chest, Girth, hip, Girth);
    }

    private void AddHead(ClayModel model, Vector3 chest, Vector3 head)
    {
        var (neck, face) = (NeckPaint ?? Coat, HeadPaint ?? NeckPaint ?? Coat);
        // The lower joint swings forward and the upper one back, which gives the S; with a
        // NeckSwing of 0 both lie on the straight line from chest to head.
        var low = Vector3.Lerp(chest, head, 0.3f) + new Vector3(0, 0, NeckSwing);
        var high = Vector3.Lerp(chest, head, 0.72f) - new Vector3(0, 0, NeckSwing * 1.2f);
        // Math.Clamp throws if its lower bound is above the upper one, so Girth * 0.75 must be at
        // least 0.05, which means a Girth of about 0.067 or more.
        model.Bone("neck", "body", chest)
            .Limb(chest + new Vector3(0, 0.02f, 0.02f), low, Math.Clamp(NeckGirth * 1.5f, 0.05f, Girth * 0.75f), NeckGirth * 1.05f, neck)
            .Bone("nape", "neck", low).Limb(low, high, NeckGirth * 1.05f, NeckGirth, neck)
            .Bone("head", "nape", high).Limb(high, head, NeckGirth, NeckGirth, face).Ball(head, HeadSize, face.Marked);

        var beak = head + new Vector3(0, -0.12f, 0.85f) * HeadSize;
        // A bent beak turns down after 0.55 of its length and its hook adds 0.2, so a Beak.X of
        // 0.09 reaches 0.0675 ahead instead of 0.09.
        var middle = beak + new Vector3(0, -Beak.X * 0.1f, Beak.X * (BentBeak ? 0.55f : 1));
        model.Add(Lathe.Rod(BeakPaint, beak, middle, Beak.Y, BentBeak ? Beak.Y * 0.9f : 0.008f, 8));
        if (BentBeak)
            model.Add(Lathe.Rod(
                (BeakTip ?? BeakPaint).Shiny, middle, middle + new Vector3(0, -Beak.X * 0.55f, Beak.X * 0.2f), Beak.Y * 0.98f, 0.01f, 8));
        Features.Eyes(model, head, HeadSize * Eye, EyeTurn, 12, ring: EyeRing);
        // The mouth sits at the tip of a straight beak, and near the end of the hook on a bent
        // one.
        model.Bone("mouth", "head", middle + new Vector3(0, BentBeak ? -Beak.X * 0.5f : 0, 0));
    }

    private void AddWings(ClayModel model, Vector3 root)
    {
        var paint = Wings ?? Coat.Times(0.92f);
        foreach (var (side, x) in ClayModel.Sides)
        {
            var shoulder = root + new Vector3(x * Girth * (Upright ? 1.02f : 0.94f), Upright ? -0.01f : 0.03f, 0);
            if (Flippers)
            {
                // A flipper is one stiff piece without a wingTip bone. Its tilt of 16 degrees
                // follows the line to this end at a Wing of 0.24, since it goes 0.07 outward over
                // that length.
                var end = shoulder + new Vector3(x * 0.07f, -Wing, -0.02f);
                model.Bone("wing" + side, "body", shoulder).Add(
                    Lathe.Ball(paint, 0.5f, 8, 6).Scaled(0.05f, Vector3.Distance(shoulder, end) * 1.15f, 0.12f).Turned(tilt: x * 16)
                        .At((shoulder + end) / 2));
                continue;
            }
            var way = Upright ? new Vector3(x * 0.1f, -0.88f, -0.36f) : new Vector3(-x * 0.05f, -0.02f, -1);
            // The two leaves overlap: the wing covers -0.2 to 0.72 of the length and the tip 0.32
            // to 1.1, so no gap opens when the tip bone moves. The tip also lies 0.006 further
            // out, which keeps the surfaces apart.
            var (elbow, tip) = (shoulder + way * Wing * 0.5f, shoulder + way * Wing);
            model.Bone("wing" + side, "body", shoulder)
                .Add(Features.Leaf(
                    paint, shoulder - way * Wing * 0.2f, shoulder + way * Wing * 0.72f, Wing * 0.62f, new(x, 0.25f, 0), 0.3f, true, 8))
                .Bone("wingTip" + side, "wing" + side, elbow, loose: 0.08f)
                .Add(Features.Leaf(
                    WingTips ?? paint.Times(0.9f), elbow - way * Wing * 0.18f + new Vector3(x * 0.006f, 0, 0), tip + way * Wing * 0.1f,
                    Wing * 0.46f, new(x, 0.25f, 0), 0.3f, true, 8));
        }
    }

    private void AddLegs(ClayModel model, Vector3 hip)
    {
        foreach (var (side, x) in ClayModel.Sides)
        {
            var top = hip + new Vector3(x * Girth * 0.42f, 0, 0);
            var foot = new Vector3(x * Girth * 0.42f, 0.015f, 0.01f);
            // The knee is a share of Hip above the foot: 0.015 + 0.138 = 0.153 by default. The
            // upper rod ends 0.6 of Girth below the hip, inside the body, so its end is hidden.
            var knee = foot + new Vector3(0, Hip * 0.46f, 0);
            model.Bone("leg" + side, "body", top)
                .Add(
                    Lathe.Ball(Legs, LegGirth * 1.5f, 7, 4).At(knee),
                    Lathe.Rod(Legs, knee, top + new Vector3(0, -Girth * 0.6f, 0), LegGirth, LegGirth))
                .Bone("shin" + side, "leg" + side, knee)
                .Add(
                    Lathe.Rod(Legs, foot, knee, LegGirth, LegGirth),
                    Features.Leaf(
                        Legs, foot + new Vector3(0, 0.008f, -0.03f), foot + new Vector3(x * 0.02f, 0.005f, 0.1f), 0.08f + LegGirth));
        }
    }
}
