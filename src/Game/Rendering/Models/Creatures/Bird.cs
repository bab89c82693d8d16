using System.Numerics;
using Halvorn.Engine.Modelling;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>The body plan of birds: an egg on two thin legs. Bones: body, neck, head, wings, legs.</summary>
public sealed record Bird(string Name, Paint Feathers)
{
    /// <summary>Height of the hip, and where the chest and the head are, seen from there: upward and forward.</summary>
    public float Hip { get; init; } = 0.3f;
    public Vector2 Chest { get; init; } = new(0.03f, 0.16f);
    public Vector2 Head { get; init; } = new(0.2f, 0.2f);
    public float Girth { get; init; } = 0.13f;
    public float HeadSize { get; init; } = 0.1f;
    public float Eye { get; init; } = 0.03f;

    /// <summary>A long neck swings back and forth like an S by so much.</summary>
    public float NeckSwing { get; init; }
    public float NeckGirth { get; init; } = 0.06f;

    /// <summary>Length and thickness of the beak; a bent one points down at its end.</summary>
    public Vector2 Beak { get; init; } = new(0.09f, 0.035f);
    public bool BentBeak { get; init; }
    public Paint BeakTip { get; init; } = Palette.Beak;
    public Paint Legs { get; init; } = Palette.Beak;
    public Paint? Wings { get; init; }
    public Paint? Front { get; init; }
    public Paint? Cheeks { get; init; }
    public float LegGirth { get; init; } = 0.02f;
    public float Wing { get; init; } = 0.24f;
    public float Tail { get; init; } = 0.1f;
    public float Size { get; init; } = 1;

    public static readonly Bird Flamingo = new("flamingo", Palette.Flamingo)
    {
        Hip = 0.52f, Chest = new(0.03f, 0.16f), Head = new(0.56f, 0.30f), HeadSize = 0.088f, Girth = 0.135f, NeckSwing = 0.11f,
        NeckGirth = 0.042f,
        Beak = new(0.11f, 0.036f), BentBeak = true, BeakTip = Ink, Legs = 0xF0647E, Wings = 0xF7708A, LegGirth = 0.017f, Tail = 0.10f,
        Wing = 0.27f,
    };

    public static readonly Bird Penguin = new("penguin", 0x3C4763)
    {
        Hip = 0.19f, Chest = new(0.17f, 0.015f), Head = new(0.33f, 0.03f), HeadSize = 0.135f, Girth = 0.165f, NeckGirth = 0.12f,
        Eye = 0.030f,
        Beak = new(0.075f, 0.032f), Front = Snow, Cheeks = Snow, LegGirth = 0.04f, Wing = 0.24f, Tail = 0.06f,
    };

    public static readonly Bird Parrot = new("parrot", 0xEF4B43)
    {
        Hip = 0.14f, Chest = new(0.10f, 0.05f), Head = new(0.21f, 0.08f), HeadSize = 0.085f, Girth = 0.085f, NeckGirth = 0.07f,
        Beak = new(0.05f, 0.034f), BentBeak = true,
        BeakTip = Ink, Legs = Slate, Wings = Sun, Cheeks = Snow, LegGirth = 0.014f, Wing = 0.25f, Tail = 0.26f,
    };

    public static readonly Bird Duck = new("duck", Snow)
    {
        Hip = 0.10f, Chest = new(0.03f, 0.12f), Head = new(0.20f, 0.17f), HeadSize = 0.075f, Girth = 0.10f, NeckGirth = 0.05f, Eye = 0.022f,
        Beak = new(0.07f, 0.032f), Wing = 0.2f, Tail = 0.07f,
    };

    public Bird Baby(string name, Paint down) => this with
    {
        Name = name, Feathers = down, Wings = down.Times(0.92f), Size = Size * 0.62f, HeadSize = HeadSize * 1.2f, Eye = Eye * 1.3f,
        Head = Head * 0.86f, Beak = Beak * 0.9f,
    };

    public ClayModel Recipe()
    {
        var model = new ClayModel(Name) { Size = Size, Blend = 0.05f };
        var hip = new Vector3(0, Hip, 0);
        var chest = hip + new Vector3(0, Chest.X, Chest.Y);
        var head = hip + new Vector3(0, Head.X, Head.Y);
        var upright = Chest.X > Chest.Y;

        model.Bone("body", "", hip).Limb(hip, chest, Girth, Girth * (upright ? 0.85f : 0.92f), Feathers)
            .Limb(
                hip + new Vector3(0, 0.02f, -Girth * 0.6f), hip + new Vector3(0, -Tail * (upright ? 0.75f : 0.05f), -Girth * 0.7f - Tail),
                Girth * 0.5f, 0.025f, Wings ?? Feathers);
        if (Front is { } front)
            model.Limb(
                hip + new Vector3(0, -0.01f, Girth * 0.30f), chest + new Vector3(0, 0.0f, Girth * 0.30f), Girth * 0.84f, Girth * 0.70f,
                front.Sharp);

        model.Bone("neck", "body", chest);
        var low = Vector3.Lerp(chest, head, 0.3f) + new Vector3(0, 0, NeckSwing);
        var high = Vector3.Lerp(chest, head, 0.72f) - new Vector3(0, 0, NeckSwing * 1.2f);
        model.Limb(
            chest + new Vector3(0, 0.02f, 0.02f), low, Math.Clamp(NeckGirth * 1.5f, 0.05f, Girth * 0.75f), NeckGirth * 1.05f, Feathers)
            .Limb(low, high, NeckGirth * 1.05f, NeckGirth, Feathers).Limb(high, head, NeckGirth, NeckGirth, Feathers);

        model.Bone("head", "neck", high).Ball(head, HeadSize, Feathers);
        if (Cheeks is { } cheeks)
            foreach (var (_, x) in ClayModel.Sides)
                model.Ball(Features.OnBall(head, HeadSize * 0.56f, x * 34, -6), HeadSize * 0.56f, cheeks, 0.015f);
        Features.Eyes(model, head, HeadSize, Eye, 50, 12);
        var beak = head + new Vector3(0, -HeadSize * 0.12f, HeadSize * 0.85f);
        var middle = beak + new Vector3(0, -Beak.X * 0.1f, Beak.X * (BentBeak ? 0.55f : 1));
        model.Add(Lathe.Rod(BentBeak ? Cream : BeakTip, beak, middle, Beak.Y, BentBeak ? Beak.Y * 0.9f : 0.008f, 8));
        if (BentBeak)
            model.Add(Lathe.Rod(BeakTip.Shiny, middle, middle + new Vector3(0, -Beak.X * 0.55f, Beak.X * 0.2f), Beak.Y * 0.98f, 0.01f, 8));

        foreach (var (side, x) in ClayModel.Sides)
        {
            var shoulder = (upright ? chest : Vector3.Lerp(hip, chest, 0.8f)) + new Vector3(x * Girth * 0.86f, upright ? -0.01f : 0.04f, 0);
            var tip = shoulder + (upright ? new Vector3(x * 0.07f, -Wing, -0.02f) : new Vector3(-x * 0.03f, -0.01f, -Wing));
            model.Bone("wing" + side, "body", shoulder)
                .Add(upright ? Flipper(shoulder, tip, x) : Features.Leaf(
                    Wings ?? Feathers.Times(0.92f), shoulder + (shoulder - tip) * 0.2f, tip, Wing * 0.66f, new(x, 0.25f, 0), 0.3f, true, 8));

            var foot = new Vector3(x * Girth * 0.42f, 0.015f, 0.01f);
            model.Bone("leg" + side, "body", hip + new Vector3(x * Girth * 0.42f, 0, 0))
                .Add(
                    Lathe.Ball(Legs, LegGirth * 1.5f, 7, 4).At(foot + new Vector3(0, Hip * 0.46f, 0)),
                    Lathe.Rod(Legs, foot, hip + new Vector3(x * Girth * 0.42f, -Girth * 0.6f, 0), LegGirth, LegGirth))
                .Add(Features.Leaf(
                    Legs, foot + new Vector3(0, 0.008f, -0.03f), foot + new Vector3(x * 0.02f, 0.005f, 0.1f), 0.08f + LegGirth));
        }
        return model;

        Solid Flipper(Vector3 shoulder, Vector3 tip, float x) =>
            Lathe.Ball(Wings ?? Feathers, 0.5f, 8, 6)
                .Scaled(0.05f, Vector3.Distance(shoulder, tip) * 1.15f, 0.12f).Turned(tilt: x * 16).At((shoulder + tip) / 2);
    }
}
