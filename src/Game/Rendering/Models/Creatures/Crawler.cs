using System.Numerics;
using Halvorn.Engine.Modelling;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>The body plan of what keeps close to the ground: turtles and crocodiles. Bones: body, head, tail, tailTip, four legs.</summary>
public sealed record Crawler(string Name, Paint Skin)
{
    public float Length { get; init; } = 0.3f;
    public float Girth { get; init; } = 0.13f;
    public float Head { get; init; } = 0.11f;
    /// <summary>Length of the snout.</summary>
    public float Snout { get; init; } = 0.03f;
    public float Neck { get; init; } = 0.13f;
    public float Tail { get; init; } = 0.1f;
    public float Leg { get; init; } = 0.055f;
    public float Eye { get; init; } = 0.03f;
    public Paint? Shell { get; init; }
    public Paint Belly { get; init; } = Cream;
    public Markings Markings { get; init; }
    public float Size { get; init; } = 1;

    public static readonly Crawler Turtle = new("turtle", Palette.Turtle)
    {
        Shell = Palette.Shell, Markings = new(Pattern.Patches, 0xD79C52, 7), Head = 0.115f, Neck = 0.17f, Leg = 0.06f, Girth = 0.14f,
        Eye = 0.033f,
    };

    public static readonly Crawler Crocodile = new("crocodile", Croc)
    {
        Length = 0.62f, Girth = 0.17f, Head = 0.16f, Snout = 0.28f, Neck = 0.13f, Tail = 0.72f, Leg = 0.065f, Eye = 0.042f,
        Belly = 0xE3DE9C,
    };

    public Crawler Baby(string name) =>
        this with { Name = name, Size = Size * 0.5f, Head = Head * 1.3f, Eye = Eye * 1.35f, Snout = Snout * 0.7f, Tail = Tail * 0.8f };

    public ClayModel Recipe()
    {
        var model = new ClayModel(Name) { Size = Size, Markings = Markings, Blend = 0.05f };
        var height = Girth + 0.03f;
        var (rear, front) = (new Vector3(0, height, -Length / 2), new Vector3(0, height, Length / 2));
        model.Bone("body", "", new(0, height, 0)).Limb(rear, front, Girth, Girth, Skin, thin: new(0, 0.85f, 0))
            .Limb(rear - new Vector3(0, 0.04f, 0), front - new Vector3(0, 0.04f, 0), Girth * 0.9f, Girth * 0.9f, Belly);
        if (Shell is { } shell)
            model.Ball(new(0, height + 0.02f, 0), 0.29f, shell.Marked.Sharp, 0.02f, new(0, 0.72f, 0))
                .Ball(new(0, height - 0.01f, 0), 0.31f, shell.Times(0.8f).Sharp, 0.02f, new(0, 0.22f, 0));
        else
            for (var i = 0; i < 7; i++)
                foreach (var (_, x) in ClayModel.Sides)
                    model.Add(new Lathe(Skin.Times(0.78f), 5, new(0.035f, 0), new(0, 0.06f))
                        .At(x * 0.05f, height + Girth * 0.78f, Length * (0.5f - i / 6f)));

        var head = front + new Vector3(0, Shell is null ? 0.05f : 0.09f, Neck + Girth * 0.4f);
        model.Bone("head", "body", front)
            .Limb(front, head - new Vector3(0, 0.02f, 0.02f), Girth * 0.62f, Head * 0.72f, Skin).Ball(head, Head, Skin)
            .Limb(
                head + new Vector3(0, -0.03f, Head * 0.5f), head + new Vector3(0, -0.045f, Head * 0.6f + Snout), Head * 0.72f, Head * 0.55f,
                Skin, thin: new(0, 0.8f, 0));
        if (Shell is null)
        {
            foreach (var (_, x) in ClayModel.Sides)
            {
                model.Ball(head + new Vector3(x * 0.07f, 0.09f, 0.03f), 0.052f, Skin, 0.02f)
                    .Ball(head + new Vector3(x * 0.035f, 0.0f, Head * 0.6f + Snout + 0.03f), 0.03f, Skin.Times(0.9f), 0.02f)
                    .Add(
                        Lathe.Ball(Ink.Shiny, Eye, 8, 5).At(head + new Vector3(x * 0.092f, 0.105f, 0.055f)),
                        Lathe.Ball(Snow, Eye * 0.36f, 6, 4).At(head + new Vector3(x * 0.095f - 0.008f, 0.127f, 0.075f)));
                for (var i = 0; i < 4; i++)
                    model.Add(new Lathe(Snow, 4, new(0, -0.045f), new(0.016f, 0))
                        .At(head + new Vector3(x * (0.094f - i * 0.006f), -0.03f, 0.14f + i * 0.075f)));
            }
        }
        else Features.Eyes(model, head, Head, Eye, 42, 14);

        var middle = rear + new Vector3(0, -0.03f, -Tail * 0.5f - Girth * 0.5f);
        model.Bone("tail", "body", rear)
            .Limb(rear, middle, Girth * (Shell is null ? 0.85f : 0.3f), Girth * 0.45f * (Shell is null ? 1 : 0.6f), Skin)
            .Bone("tailTip", "tail", middle)
            .Limb(middle, middle + new Vector3(0, -0.06f, -Tail * 0.5f), Girth * 0.45f * (Shell is null ? 1 : 0.6f), 0.022f, Skin);

        foreach (var (side, x) in ClayModel.Sides)
        foreach (var (end, z) in new[] { ("Front", Length * 0.42f), ("Back", -Length * 0.42f) })
        {
            var hip = new Vector3(x * Girth * 0.8f, height - 0.02f, z * (Shell is null ? 1 : 1.3f));
            var foot = new Vector3(x * (Girth + (Shell is null ? 0.07f : 0.11f)), Leg * 0.85f, z * (Shell is null ? 1 : 1.45f) + 0.02f);
            model.Bone("leg" + end + side, "body", hip).Limb(hip, foot, Leg * 1.1f, Leg, Skin)
                .Limb(foot, foot + new Vector3(x * 0.01f, -0.01f, 0.05f), Leg, Leg * 0.85f, Skin.Times(0.93f));
        }
        return model;
    }
}
