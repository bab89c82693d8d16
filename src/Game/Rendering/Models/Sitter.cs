/*
 * Builds the clay model of a small upright animal from a handful of measures and paints. Recipe
 * sets hip, chest and head first, then ears, arms and legs for both sides, and the tail last; most
 * points are offsets from earlier ones, so a changed measure moves what hangs on it. The ready
 * species are shared records, and Baby derives a changed copy. The ground is at y 0, and the face
 * looks along +z.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>
/// The body plan of small animals that sit or stand upright: monkeys and meerkats. Bones: body, head, ears, arms, legs, tail, tailTip.
/// </summary>
public sealed record Sitter(string Name, Paint Coat)
{
    /// <summary>
    /// Up to the chest, not to the top: the monkey's head has its middle at 0.33 + 0.165 * 0.92 =
    /// 0.48.
    /// </summary>
    public float Height { get; init; } = 0.34f;
    public float Girth { get; init; } = 0.12f;
    public float Head { get; init; } = 0.15f;
    public float Muzzle { get; init; } = 0.05f;
    public float Arm { get; init; } = 0.24f;
    public float Limbs { get; init; } = 0.04f;
    public float Ear { get; init; } = 0.06f;
    public float Eye { get; init; } = 0.035f;
    public float Tail { get; init; } = 0.35f;
    public bool CurledTail { get; init; }
    public Paint Face { get; init; } = Cream;
    public Paint? EyePatch { get; init; }
    public float Size { get; init; } = 1;

    /// <summary>
    /// Palette.Monkey needs its full name, as Monkey alone means this field.
    /// </summary>
    public static readonly Sitter Monkey = new("monkey", Palette.Monkey) {
        Face = 0xF7D2A8, CurledTail = true, Tail = 0.5f, Height = 0.33f, Head = 0.165f, Ear = 0.068f, Arm = 0.27f, Eye = 0.036f };

    public static readonly Sitter Meerkat = new("meerkat", 0xDDB077)
    {
        Height = 0.37f, Girth = 0.088f, Head = 0.11f, Muzzle = 0.075f, Arm = 0.13f, Limbs = 0.03f, Ear = 0.036f, Eye = 0.028f, Tail = 0.26f,
        EyePatch = Walnut.Times(0.8f),
    };

    /// <summary>
    /// Size shrinks the whole model and the other factors count on top of it: the head ends at 0.6
    /// * 1.22 = 0.73 of the parent's, the eyes at 0.78.
    /// </summary>
    public Sitter Baby(string name) =>
        this with { Name = name, Size = Size * 0.6f, Head = Head * 1.22f, Eye = Eye * 1.3f, Height = Height * 0.9f };

    public ClayModel Recipe()
    {
        var model = new ClayModel(Name) { Size = Size, Blend = 0.045f };
        var hip = new Vector3(0, Girth * 0.95f, 0);
        var chest = new Vector3(0, Height, 0.015f);
        var head = chest + new Vector3(0, Head * 0.92f, 0.03f);
        model.Bone("body", "", hip).Limb(hip, chest, Girth, Girth * 0.78f, Coat)
            .Limb(
                hip + new Vector3(0, 0.02f, Girth * 0.36f), chest + new Vector3(0, -0.03f, Girth * 0.3f), Girth * 0.76f, Girth * 0.58f,
                Face.Sharp);

        var snout = head + new Vector3(0, -Head * 0.34f, Head * 0.62f);
        model.Bone("head", "body", chest).Ball(head, Head, Coat)
            .Limb(snout, snout + new Vector3(0, 0, Muzzle), Head * 0.5f, Head * 0.36f, Face.Sharp)
            .Add(Lathe.Ball(Nose.Shiny, Head * 0.13f, 7, 4).At(snout + new Vector3(0, Head * 0.2f, Muzzle + Head * 0.33f)));
        foreach (var (side, x) in ClayModel.Sides)
        {
            // The 26 is the one that Eyes gets below, which keeps the patches around the eyes;
            // change both together.
            model.Ball(
                Features.OnBall(head, Head * (EyePatch is null ? 0.62f : 0.70f), x * 26, 6),
                Head * (EyePatch is null ? 0.50f : 0.38f),
                (EyePatch ?? Face).Sharp);
            var ear = head + new Vector3(x * (Head + Ear * 0.3f), Head * 0.12f, -0.02f);
            model.Bone("ear" + side, "head", ear).Ball(ear, Ear, Coat, 0.015f, new(0, 0, 0.6f))
                .Ball(ear + new Vector3(x * 0.004f, 0, Ear * 0.38f), Ear * 0.68f, Face, 0.01f, new(0, 0, 0.5f));

            var shoulder = chest + new Vector3(x * Girth * 0.75f, -0.03f, 0.01f);
            // A drop of 0.72 and a reach of 0.62 make a line of about 0.95, so Arm is nearly the
            // length from shoulder to hand.
            var hand = shoulder + new Vector3(x * 0.05f, -Arm * 0.72f, Arm * 0.62f);
            model.Bone("arm" + side, "body", shoulder).Limb(shoulder, hand, Limbs * 1.15f, Limbs, Coat, 0.02f)
                .Ball(hand + new Vector3(0, -0.01f, 0.01f), Limbs * 1.15f, Face, 0.02f);

            // A knee as high as the hip makes it sit. The foot counts from the ground instead: its
            // middle is Limbs up and the shin ends there with radius Limbs, so it just touches.
            var knee = hip + new Vector3(x * Girth * 1.05f, 0.0f, Girth * 0.9f);
            var foot = new Vector3(x * Girth * 0.95f, Limbs, Girth * 1.55f);
            model.Bone("leg" + side, "body", hip).Limb(hip + new Vector3(x * Girth * 0.6f, 0, 0), knee, Limbs * 1.5f, Limbs * 1.3f, Coat)
                .Limb(knee, foot, Limbs * 1.2f, Limbs, Coat)
                .Limb(foot, foot + new Vector3(x * 0.01f, 0, 0.045f), Limbs * 1.1f, Limbs, Face, 0.02f);
        }
        Features.Eyes(model, head, Head * 1.03f, Eye, 26, 8);

        var rump = hip + new Vector3(0, -Girth * 0.4f, -Girth * 0.7f);
        // A curled tail goes back and then up. A straight one runs back 0.9 of Tail in all: 0.13
        // and 0.104 for the meerkat's 0.26.
        var middle = rump + new Vector3(CurledTail ? 0.1f : 0, CurledTail ? 0.05f : -0.02f, -Tail * 0.5f);
        var tip = middle + (CurledTail ? new Vector3(0.05f, Tail * 0.5f, -0.02f) : new Vector3(0.03f, 0, -Tail * 0.4f));
        model.Bone("tail", "body", rump)
            .Limb(rump, middle, 0.034f, 0.032f, Coat).Bone("tailTip", "tail", middle).Limb(middle, tip, 0.032f, 0.03f, Coat);
        if (CurledTail) model.Limb(tip, tip + new Vector3(-0.09f, 0.02f, 0), 0.03f, 0.03f, Coat);
        return model;
    }
}
