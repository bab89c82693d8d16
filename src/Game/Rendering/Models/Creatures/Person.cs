/*
 * Builds a person out of clay from a few colours and choices. Recipe goes from the body bone to
 * the head, then to the arms and legs, and calls AddHair and AddHat while the head is being made.
 * Parts join the bone opened last, so the order of the calls decides what moves with what. The
 * static poses turn the bones by name, so a bone renamed in Recipe has to be renamed there too.
 * Lengths are written for a Size of 1, and the model is given Size separately.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>The body plan of people: a third of the height is head. Bones: body, head, arms, legs, and what is held.</summary>
public sealed record Person(string Name)
{
    public Paint Skin { get; init; } = Skins[0];
    public Hair Hair { get; init; }
    public Paint HairColour { get; init; } = Walnut;
    public Hat Hat { get; init; }
    public Paint HatColour { get; init; } = Coral;
    public Paint Shirt { get; init; } = Coral;
    /// <summary>
    /// Not seen under a Dress, which covers the hips in the shirt's colour and leaves the legs in
    /// the skin's.
    /// </summary>
    public Paint Trousers { get; init; } = 0x4F6FA8;
    public Paint Shoes { get; init; } = Snow;
    public bool Dress { get; init; }
    public Paint? Backpack { get; init; }
    /// <summary>What the right hand holds, built around the hand.</summary>
    public Func<Vector3, Solid[]>? Holds { get; init; }
    public float Size { get; init; } = 1;

    /// <summary>
    /// What is held hangs on the right arm and the arm on the body, so their turns add up: 3 - 34 +
    /// 31 = 0, and a balloon stays upright in mid-stride. The shift lowers the body because swung
    /// legs reach less far down.
    /// </summary>
    public static readonly Pose Walking = new(
        "walks", ("legLeft", -28, 0, 0), ("legRight", 26, 0, 0), ("armLeft", 32, 0, 0), ("armRight", -34, 0, 0), ("held", 31, 0, 0),
        ("body", 3, 0, 0))
    {
        Shift = new(0, -0.02f, 0),
    };
    public static readonly Pose Waving = new("waves", ("armRight", -10, 0, 140), ("head", -8, 0, -6), ("armLeft", 8, 0, 0));
    public static readonly Pose Watching = new(
        "watches", ("armLeft", -58, 0, 8), ("armRight", -58, 0, -8), ("head", 6, 0, 0), ("body", 5, 0, 0));
    /// <summary>
    /// The held bone takes back the turn of the arm, -72 + 72 = 0, so the arm reaches forward while
    /// the thing in the hand stays upright.
    /// </summary>
    public static readonly Pose Holding = new(
        "holds", ("armRight", -72, 0, 0), ("held", 72, 0, 0), ("armLeft", 6, 0, 0), ("head", -4, 12, 0));
    public static readonly Pose Sweeping = new(
        "sweeps", ("armRight", -48, 0, 14), ("armLeft", -52, 0, 22), ("body", 8, 0, 0), ("legLeft", -12, 0, 0), ("legRight", 12, 0, 0));
    public static readonly Pose Sitting = new(
        "sits", ("legLeft", -84, -4, 0), ("legRight", -84, 4, 0), ("armLeft", -30, 0, 0), ("armRight", -30, 0, 0))
    {
        Shift = new(0, 0.03f, 0),
    };

    public ClayModel Recipe()
    {
        var model = new ClayModel(Name) { Size = Size, Blend = 0.035f };
        var (skin, shirt, trousers, shoes) = (Skin.Sharp, Shirt.Sharp, Trousers.Sharp, Shoes.Sharp);
        var (hip, chest, head) = (new Vector3(0, 0.32f, 0), new Vector3(0, 0.50f, 0), new Vector3(0, 0.775f, 0.01f));
        model.Bone("body", "", hip).Limb(hip + new Vector3(0, 0.02f, 0), chest, 0.112f, 0.098f, shirt, thin: new(0, 0, 0.86f));
        // The skirt widens from 0.10 to 0.155 and ends at 0.21, below the tops of the legs at
        // 0.28, so no gap shows at the hip.
        if (Dress) model.Limb(new(0, 0.36f, 0), new(0, 0.21f, 0), 0.10f, 0.155f, shirt, 0.03f);
        else
            model.Limb(hip + new Vector3(-0.03f, -0.03f, 0), hip + new Vector3(0.03f, -0.03f, 0), 0.102f, 0.102f, trousers, 0.02f)
                .Add(new Lathe(Shirt, 12, new(0.108f, 0.28f), new(0.121f, 0.29f), new(0.116f, 0.34f), new(0.104f, 0.35f))
                    .Scaled(1, 1, 0.93f));
        // Added before the head bone is opened, so the bag leans with the body and not with the
        // head.
        if (Backpack is { } bag)
            model.Limb(new(0, 0.38f, -0.14f), new(0, 0.48f, -0.13f), 0.095f, 0.08f, bag.Sharp, 0.01f, new(0, 0, 0.8f))
                .Ball(new(0, 0.39f, -0.215f), 0.05f, bag.Times(1.2f).Sharp, 0.01f);

        // The joint is at 0.50 + 0.08 = 0.58, just under the lowest point of the head at 0.775 -
        // 0.185 = 0.59, so the head nods from the neck and not about its own middle.
        model.Bone("head", "body", chest + new Vector3(0, 0.08f, 0)).Ball(head, 0.185f, skin, 0.02f)
            .Ball(head + new Vector3(0, -0.035f, 0.185f), 0.024f, skin, 0.03f);
        foreach (var (_, x) in ClayModel.Sides)
        {
            // A radius of 0.182 lies just inside the head's 0.185, so the flattened cheek is half
            // sunk and only bulges a little.
            var cheek = Features.OnBall(head, 0.182f, x * 39, -18);
            model.Ball(head + new Vector3(x * 0.185f, -0.02f, 0), 0.036f, skin, 0.01f)
                .Add(Lathe.Ball(Skin.Towards(Rose, 0.75f), 0.03f, 7, 4).Scaled(1.2f, 0.8f, 0.45f).Turned(turn: x * 38).At(cheek));
        }
        Features.Smile(model, 0xB9564C, head + new Vector3(0, -0.092f, 0.162f), 0.062f);
        Features.Eyes(model, head, 0.185f, 0.033f, 24, -1);
        // Hair and hat open no bone of their own. They must come before the arms, or they would
        // swing with an arm instead of the head.
        AddHair(model, head, HairColour.Sharp);
        AddHat(model, head, HatColour.Sharp);

        foreach (var (side, x) in ClayModel.Sides)
        {
            var shoulder = chest + new Vector3(x * 0.10f, 0.015f, 0);
            var hand = shoulder + new Vector3(x * 0.055f, -0.20f, 0.02f);
            // Sleeve and forearm leave out a twentieth of the arm, about 0.01, which is far less
            // than their radii, so they still meet.
            model.Bone("arm" + side, "body", shoulder).Limb(shoulder, Vector3.Lerp(shoulder, hand, 0.55f), 0.048f, 0.046f, shirt, 0.02f)
                .Limb(Vector3.Lerp(shoulder, hand, 0.6f), hand, 0.037f, 0.036f, skin, 0.015f).Ball(hand, 0.043f, skin, 0.015f);
            // Only the right side, where x is positive, can hold something. Without Holds the bone
            // doesn't exist, although Walking and Holding name it.
            if (x > 0 && Holds is { } holds) model.Bone("held", "armRight", hand).Add(holds(hand));

            var top = new Vector3(x * 0.058f, 0.28f, 0);
            // The shoe has a radius of 0.05 at this height of 0.05, so its sole rests on the
            // ground at 0.
            var foot = new Vector3(x * 0.062f, 0.05f, 0);
            model.Bone("leg" + side, "body", top)
                .Limb(top, foot + new Vector3(0, 0.05f, 0), 0.062f, 0.052f, Dress ? skin : trousers, 0.015f)
                .Limb(foot + new Vector3(0, 0, -0.005f), foot + new Vector3(0, -0.008f, 0.05f), 0.05f, 0.046f, shoes, 0.01f);
        }
        return model;
    }

    private void AddHair(ClayModel model, Vector3 head, Paint hair)
    {
        // Larger than the head but moved up and back: in front it ends 0.145 from the head's
        // middle, short of the face at 0.185, so the face stays free.
        model.Ball(head + new Vector3(0, 0.045f, -0.045f), 0.19f, hair, 0.01f);
        // The fringe would poke through a hat: its right end reaches 0.216 from the middle of the
        // cap, whose radius is 0.205.
        if (Hat == Hat.None)
            model.Limb(head + new Vector3(-0.10f, 0.135f, 0.085f), head + new Vector3(0.07f, 0.15f, 0.09f), 0.05f, 0.066f, hair, 0.03f);
        switch (Hair)
        {
            case Hair.Long:
                model.Limb(
                    head + new Vector3(0, 0, -0.09f), head + new Vector3(0, -0.21f, -0.09f), 0.16f, 0.12f, hair, 0.03f, new(0, 0, 0.8f));
                break;
            case Hair.Bun:
                model.Ball(head + new Vector3(0, 0.215f, -0.09f), 0.085f, hair, 0.02f);
                break;
            case Hair.Ponytail:
                model.Limb(head + new Vector3(0, 0.08f, -0.22f), head + new Vector3(0.02f, -0.13f, -0.29f), 0.07f, 0.035f, hair, 0.03f);
                break;
            case Hair.Curly:
                for (var i = 0; i < 9; i++)
                {
                    // Nine steps of 40 degrees close the circle, with even curls low and odd ones
                    // high.
                    var curl = Features.OnBall(head + new Vector3(0, 0.03f, -0.04f), 0.17f, i * 40, i % 2 == 0 ? 8 : 48);
                    // Z counts from the model's origin, not from the head. Only the first curl
                    // passes the limit, at 0.01 - 0.04 + 0.17 × cos 8° = 0.138; its neighbour at
                    // 320 degrees stays at about 0.10.
                    if (curl.Z > 0.12f) curl += new Vector3(0, 0.09f, -0.03f); // not over the eyes
                    model.Ball(curl, 0.078f, hair, 0.03f);
                }
                break;
        }
    }

    private void AddHat(ClayModel model, Vector3 head, Paint hat)
    {
        switch (Hat)
        {
            case Hat.Cap:
                model.Ball(head + new Vector3(0, 0.075f, -0.02f), 0.205f, hat, 0.01f)
                    .Add(Lathe.Post(HatColour.Times(0.9f), 0.13f, 0.025f, 12, 0.01f)
                        .Scaled(1, 1, 1.2f).Turned(nod: 10).At(head + new Vector3(0, 0.075f, 0.15f)));
                break;
            case Hat.SunHat or Hat.Ranger:
                var band = Hat == Hat.Ranger ? Walnut : Coral;
                // Brim, band and crown share one tilt and one place, so change these together. The
                // tilt lifts the front of the brim off the face, and the band, 0.212 wide at its
                // foot, hides where the crown of 0.204 begins.
                model.Add(
                    new Lathe(HatColour, 16, new(0, 0), new(0.30f, -0.025f), new(0.315f, -0.01f), new(0.30f, 0.005f), new(0.18f, 0.025f))
                        .Turned(nod: -12).At(head + new Vector3(0, 0.085f, 0)),
                    new Lathe(band, 14, new(0.212f, 0.015f), new(0.202f, 0.055f)).Turned(nod: -12).At(head + new Vector3(0, 0.085f, 0)),
                    new Lathe(HatColour, 14, new(0.204f, 0.05f), new(0.19f, 0.12f), new(0.13f, 0.175f), new(0, 0.19f))
                        .Turned(nod: -12).At(head + new Vector3(0, 0.085f, 0)));
                break;
        }
    }
}
