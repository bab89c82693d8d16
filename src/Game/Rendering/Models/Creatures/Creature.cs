using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Fennic.Rendering.Models.Motions;

namespace Halvorn.Fennic.Rendering.Models.Creatures;

/// <summary>An animal as its body plan sees it: three paints, a size, and the numbers that the plan adds.</summary>
public abstract record Creature
{
    /// <summary>The dye of all paints that belong to the coat.</summary>
    internal const string CoatDye = "coat";

    /// <summary>Coat, the light paint of belly and face, and the dark one of nose, hooves and markings.</summary>
    public Paint Coat { get; init => field = value.Dyed(CoatDye); } = Palette.Sand;
    public Paint Light { get; init; } = Palette.Cream;
    public Paint Dark { get; init; } = Palette.Nose;

    public Pattern Pattern { get; init; }
    public float PatternScale { get; init; } = 7;
    public Paint? PatternPaint { get; init; }

    /// <summary>How large it is in the park, in cells: its length without the tail, or its height if that is more.</summary>
    public float Size { get; init; } = 1;

    /// <summary>Size of the eyes as a share of the head.</summary>
    public float Eye { get; init; } = 0.2f;
    /// <summary>How far apart the eyes are, in degrees; hunters look forward, grazers sideways.</summary>
    public float EyeTurn { get; init; } = 32;
    /// <summary>A ring about the eyes, or their own colour.</summary>
    public Paint? EyeRing { get; init; }

    /// <summary>What only this species has.</summary>
    public IReadOnlyList<Trait> Traits { get; init; } = [];

    /// <summary>Half as large, with a large head and big eyes.</summary>
    protected abstract Creature Young { get; }

    /// <summary>The larger of length and height by the numbers of the plan.</summary>
    protected abstract float Extent { get; }

    /// <summary>What it can do.</summary>
    public abstract Repertoire Repertoire { get; }

    public Creature In(Form form) => form switch
    {
        Form.Baby => Young with { Traits = [.. Traits.Where(trait => !trait.Grown && !trait.Males)] },
        Form.Female => this with { Size = Size * 0.94f, Traits = [.. Traits.Where(trait => !trait.Males)] },
        _ => this,
    };

    /// <summary>In another colour: the coat changes with all its shades, or gets patches.</summary>
    public Creature In(Variant variant)
    {
        if (variant.Patches is { } patches)
            return this with { Pattern = Pattern.Spots, PatternPaint = patches, PatternScale = 5 / Extent };
        if (variant.Coat is not { } coat) return this;
        var painted = this with { Traits = Traits };
        foreach (var property in GetType().GetProperties())
            if (property.CanWrite && property.GetValue(this) is Paint { Dye: CoatDye } shade)
                property.SetValue(painted, coat.Dyed(CoatDye).Times(Brightness(shade) / Brightness(Coat)));
        return painted;

        static float Brightness(Paint paint) => Vector3.Dot(paint.Colour, new Vector3(0.3f, 0.6f, 0.1f));
    }

    public ClayModel Recipe(string name)
    {
        var model = new ClayModel(name)
        {
            Size = Size / Extent, Blend = Blend, Markings = new(Pattern, PatternPaint ?? Dark, PatternScale),
        };
        var anatomy = Shape(model);
        foreach (var trait in Traits) trait.Add(model, anatomy);
        return model;
    }

    /// <summary>How far limbs melt into each other.</summary>
    protected abstract float Blend { get; }

    /// <summary>Presses the body and tells where its parts are.</summary>
    protected abstract Anatomy Shape(ClayModel model);
}
