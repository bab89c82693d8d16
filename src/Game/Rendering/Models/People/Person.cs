/*
 * Describes how a person looks and builds the clay model for it. The properties are set once at
 * creation; Recipe then reads them and adds body, head, arms and legs to a new model, leaving the
 * face to Expression, the top of the head to Hairdresser and the tool to Tools. Shapes belong to
 * the bone opened last, so the order of calls decides what moves with what, and parents come
 * before their children. Replaceable paints are dyed with a name from MaterialColorPropertyName.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Fennic.Rendering.Models.Motions;
using static Halvorn.Fennic.Rendering.Models.Palette;
using static Halvorn.Fennic.Rendering.Models.People.MaterialColorPropertyName;

namespace Halvorn.Fennic.Rendering.Models.People;

/// <summary>
/// The body plan of people: a third of the height is head. Bones: body, chest, head with eyes and mouth, arms with forearms, "held" in the
/// right hand, legs with shins.
/// </summary>
public sealed record Person
{
    private const float HeadRadius = 0.185f;

    /// <summary>What it makes of a skin. A visitor may get any other, and a blush that were no shade of his own would glow on it.</summary>
    private static readonly Vector3 Blush = new(1.1f, 0.8f, 0.92f);

    /// <summary>
    /// Places for a person of Size 1 with the feet at the bottom. The head ends at 0.775 + 0.185 =
    /// 0.96, and hair brings it to about 1.
    /// </summary>
    private static readonly Vector3
        Hip = new(0, 0.32f, 0), Waist = new(0, 0.38f, 0), Chest = new(0, 0.50f, 0), Head = new(0, 0.775f, 0.01f);

    /// <summary>
    /// The default has to be dyed here as well, since an initializer writes straight to the field
    /// and passes by the init accessor. The same holds for the other dyed paints.
    /// </summary>
    public Paint Skin { get; init => field = value.Dyed(SkinBase); } = Skins[0].Dyed(SkinBase);
    public Mood Mood { get; init; }
    public Hair Hair { get; init; }
    public Paint HairPaint { get; init => field = value.Dyed(HairBase); } = Walnut.Dyed(HairBase);
    public Hat Hat { get; init; }
    public Paint HatPaint { get; init => field = value.Dyed(MiscBase); } = Coral.Dyed(MiscBase);
    public Paint? Beard { get; init; }
    public Paint? Moustache { get; init; }
    public Paint? Glasses { get; init; }

    public Paint Shirt { get; init => field = value.Dyed(ShirtBase); } = Coral.Dyed(ShirtBase);
    public Paint? Sleeves { get; init; }
    public Paint Trousers { get; init => field = value.Dyed(TrousersBase); } = ((Paint)0x4F6FA8).Dyed(TrousersBase);
    public Paint Shoes { get; init => field = value.Dyed(ShoeBase); } = Snow.Dyed(ShoeBase);
    /// <summary>The shirt goes on to the knees.</summary>
    public bool Dress { get; init; }
    /// <summary>The shirt covers arms and hips, as a coat does.</summary>
    public bool Long { get; init; }
    /// <summary>The trousers end above the knees.</summary>
    public bool Shorts { get; init; }
    public bool Boots { get; init; }
    /// <summary>Open over the shirt.</summary>
    public Paint? Jacket { get; init; }
    /// <summary>A round patch on the belly.</summary>
    public Paint? Front { get; init; }
    /// <summary>A bib with straps, or an apron.</summary>
    public Paint? Bib { get; init; }
    public Paint? Scarf { get; init; }
    /// <summary>
    /// Null means no backpack and stays null, without being dyed.
    /// </summary>
    public Paint? Backpack { get; init => field = value?.Dyed(MiscBase); }

    public Tool Holds { get; init; }
    public Paint HeldPaint { get; init; } = Coral;

    /// <summary>Height in cells.</summary>
    public float Size { get; init; } = 1;
    /// <summary>How stout.</summary>
    public float Build { get; init; } = 1;

    /// <summary>What people can do.</summary>
    public static Repertoire Repertoire => PeopleMotions.All;

    /// <summary>
    /// The body has to come first, because head and arms hang on the chest's bone and the legs on
    /// the body's.
    /// </summary>
    public ClayModel Recipe(string name)
    {
        var model = new ClayModel(name) { Size = Size, Blend = 0.035f };
        AddBody(model);
        AddHead(model);
        foreach (var (side, x) in ClayModel.Sides)
        {
            AddArm(model, side, x);
            AddLeg(model, side, x);
        }
        return model;
    }

    private void AddBody(ClayModel model)
    {
        var (shirt, trousers) = (Shirt.Sharp, Trousers.Sharp);
        var flat = new Vector3(0, 0, 0.86f);
        model.Bone("body", "", Hip);
        // A dress widens from the waist down and replaces the hips. Otherwise trousers cover them,
        // and a ring in the shirt's paint makes the hem that hangs over.
        if (Dress) model.Limb(new(0, 0.36f, 0), new(0, 0.21f, 0), 0.10f * Build, 0.155f * Build, shirt, 0.03f);
        else
            model.Limb(new(-0.03f, 0.29f, 0), new(0.03f, 0.29f, 0), 0.102f * Build, 0.102f * Build, trousers, 0.02f).Add(
                new Lathe(Shirt, 12, new(0.108f, 0.28f), new(0.121f, 0.29f), new(0.116f, 0.34f), new(0.104f, 0.35f))
                    .Scaled(Build, 1, 0.93f * Build));
        // Build widens hips and waist but not the upper end of the chest, which stays at 0.098:
        // stout people get a belly rather than broad shoulders.
        model.Limb(Hip + new Vector3(0, 0.02f, 0), Waist, 0.112f * Build, 0.108f * Build, shirt, thin: flat)
            .Bone("chest", "body", Waist).Limb(Waist, Chest, 0.108f * Build, 0.098f, shirt, thin: flat);

        // From here on the chest's bone is current, so coat, jacket, bib, scarf and backpack lean
        // with the upper body.
        if (Long) model.Limb(new(0, 0.33f, 0), new(0, 0.22f, 0), 0.125f * Build, 0.15f * Build, shirt, 0.03f);
        // Two halves set apart to the sides, so that the shirt shows between them.
        if (Jacket is { } jacket)
            foreach (var (_, x) in ClayModel.Sides)
                model.Limb(
                    new(x * 0.045f * Build, 0.51f, -0.004f), new(x * 0.055f * Build, 0.30f, -0.004f), 0.085f, 0.098f * Build, jacket.Sharp,
                    0.02f, new(0, 0, 0.98f * Build));
        // The distance to the front grows with Build, or a stout belly would swallow the patch.
        if (Front is { } front)
            model.Add(Lathe.Ball(front, 1, 12, 8).Scaled(0.078f * Build, 0.125f, 0.04f).Turned(nod: -4).At(0, 0.41f, 0.088f * Build));
        if (Bib is { } bib)
        {
            model.Add(new Box(bib, 0.15f, 0.17f, 0.03f, 0.012f).Turned(nod: -4).At(0, 0.35f, 0.088f * Build));
            foreach (var (_, x) in ClayModel.Sides)
                model.Add(Lathe.Rod(bib, new(x * 0.062f, 0.5f, 0.085f), new(x * 0.07f, 0.585f, 0.01f), 0.013f, 0.013f, 5));
        }
        if (Scarf is { } scarf)
            model.Ball(Chest + new Vector3(0, 0.085f, 0.005f), 0.095f, scarf.Sharp, 0.01f, new(0, 0.42f, 0))
                .Add(Features.Leaf(
                    scarf, new(0.045f, 0.585f, 0.07f), new(0.07f, 0.41f, 0.112f), 0.085f, Vector3.UnitZ, 0.4f, true, 7));
        if (Backpack is { } bag)
            model.Limb(new(0, 0.38f, -0.14f), new(0, 0.48f, -0.13f), 0.095f, 0.08f, bag.Sharp, 0.01f, new(0, 0, 0.8f))
                .Ball(new(0, 0.39f, -0.215f), 0.05f, bag.Times(1.2f).Sharp, 0.01f);
    }

    private void AddHead(ClayModel model)
    {
        // Red times 1.1 can pass 1, as with the first of the Skins, whose red is already full; Min
        // cuts it off there. The copy made by with keeps the rest of the paint, dye included, so
        // the cheeks follow when the skin is exchanged.
        var (skin, cheeks) = (Skin.Sharp, Skin with { Colour = Vector3.Min(Skin.Colour * Blush, Vector3.One) });
        model.Bone("head", "chest", Chest + new Vector3(0, 0.08f, 0)).Ball(Head, HeadRadius, skin, 0.02f)
            .Ball(Head + new Vector3(0, -0.035f, 0.185f), 0.024f, skin, 0.03f);
        foreach (var (_, x) in ClayModel.Sides)
            model.Ball(Head + new Vector3(x * 0.185f, -0.02f, 0), 0.036f, skin, 0.01f)
                .Add(Lathe.Ball(cheeks, Mood == Mood.Bashful ? 0.046f : 0.03f, 7, 4)
                    .Scaled(1.2f, 0.8f, 0.45f).Turned(turn: x * 38)
                    .At(Features.OnBall(Head, 0.182f, x * 39, -18)));
        Expression.Add(model, this, Head);
        // Hairdresser places the glasses by the same angles, 24 and -1.
        Features.Eyes(model, Head, 0.034f, 24, -1, Ink.Dyed(Eye));
        // On makes the head current again before hair and hat are added, and Dress leaves it so.
        new Hairdresser(model.On("head"), this, Head).Dress();
        model.Bone("mouth", "head", Head + new Vector3(0, -0.1f, 0.19f));
    }

    private void AddArm(ClayModel model, string side, float x)
    {
        // The upper arm takes the first that is given: sleeves, then jacket, then shirt.
        var (skin, sleeve) = (Skin.Sharp, (Sleeves ?? Jacket ?? Shirt).Sharp);
        // The root holds the shoulders back: a Build of 1.44 moves them out by 1.2 times, not
        // 1.44.
        var shoulder = Chest + new Vector3(x * 0.10f * MathF.Sqrt(Build), 0.015f, 0);
        var hand = shoulder + new Vector3(x * 0.055f, -0.20f, 0.02f);
        var elbow = Vector3.Lerp(shoulder, hand, 0.5f);
        // Without any of these the shirt has short sleeves: the forearm is bare and thinner, 0.038
        // instead of 0.045.
        var covered = Sleeves is not null || Jacket is not null || Long;
        model.Bone("arm" + side, "chest", shoulder).Limb(shoulder, elbow, 0.048f, 0.045f, sleeve, 0.02f)
            .Bone("forearm" + side, "arm" + side, elbow)
            .Limb(elbow, Vector3.Lerp(elbow, hand, 0.75f), covered ? 0.045f : 0.038f, 0.036f, covered ? sleeve : skin, 0.015f)
            .Ball(hand, 0.043f, skin, 0.015f);
        // Only the right arm has x above 0, and its forearm was opened just above. Tools are
        // modelled around the origin and moved into the hand; a balloon's bone is loose, others
        // are stiff.
        if (x > 0)
            model.Bone("held", "forearmRight", hand, loose: Holds == Tool.Balloon ? 1 : 0)
                .Add([.. Tools.Of(Holds, HeldPaint).Select(part => part.At(hand))]);
    }

    private void AddLeg(ClayModel model, string side, float x)
    {
        // Under a dress the legs are bare and Trousers goes unused.
        var (cloth, shoes) = ((Dress ? Skin : Trousers).Sharp, Shoes.Sharp);
        var top = new Vector3(x * 0.058f, 0.28f, 0);
        var knee = new Vector3(x * 0.06f, 0.165f, 0.004f);
        var foot = new Vector3(x * 0.062f, 0.05f, 0);
        // With Shorts the shin is skin and starts at 0.045 where the thigh ends at 0.057, so the
        // trouser leg shows an edge at the knee.
        model.Bone("leg" + side, "body", top).Limb(top, knee, 0.062f * MathF.Sqrt(Build), 0.057f, cloth, 0.015f)
            .Bone("shin" + side, "leg" + side, knee)
            .Limb(knee, foot + new Vector3(0, 0.05f, 0), Shorts ? 0.045f : 0.057f, Shorts ? 0.042f : 0.052f, Shorts ? Skin.Sharp : cloth, 0.015f)
            .Limb(foot + new Vector3(0, 0, -0.005f), foot + new Vector3(0, -0.008f, 0.05f), 0.05f, 0.046f, shoes, 0.01f);
        // A boot is the shoe plus a shaft around the lower shin, wider than the trousers there, so
        // that it covers them.
        if (Boots) model.Limb(foot + new Vector3(0, 0.07f, 0), foot, 0.06f, 0.056f, shoes, 0.01f);
    }
}
