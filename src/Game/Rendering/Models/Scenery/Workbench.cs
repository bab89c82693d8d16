using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery;

/// <summary>Where pieces are put together. Each group hands its pieces a bench that stands where they belong.</summary>
internal sealed record Workbench(Kit Kit, Figures Figures)
{
    /// <summary>The dye of paint that stands for whatever colour it is the turn of.</summary>
    public const string Each = "each";

    private Matrix4x4 Place { get; init; } = Matrix4x4.Identity;
    private Condition Condition { get; init; }
    private float Shade { get; init; } = 1;
    private Paint? Turn { get; init; }
    private Markings? Markings { get; init; }

    private ClayModel Model => Kit.For(Condition, Markings);

    private Matrix4x4 InThing => Condition.Motion is { } motion ? Place * motion.Place : Place;

    /// <summary>How much larger things are here than they were drawn.</summary>
    public float Size => MathF.Cbrt(MathF.Abs(Place.GetDeterminant()));

    public Workbench At(Matrix4x4 place) => this with { Place = place * Place };

    public Workbench Shaded(float shade, Paint? each = null) => this with { Shade = shade * Shade, Turn = each ?? Turn };

    /// <summary>For what is only seen sometimes. It moves with what it is a part of.</summary>
    public Workbench Shown(Condition condition) => this with { Condition = condition with { Motion = Condition.Motion } };

    /// <summary>For what moves by itself. It is built around its own foot.</summary>
    public Workbench Moving(string clip) => this with
    {
        Condition = Condition with { Motion = new Motion(clip, InThing) }, Place = Matrix4x4.Identity,
    };

    /// <summary>For what has a pattern of its own, drawn for how large things are here.</summary>
    public Workbench Marked(Markings markings) => this with { Markings = markings with { Scale = markings.Scale / Size } };

    public void Add(params ReadOnlySpan<Solid> solids)
    {
        foreach (var solid in solids) Model.Add(Painted(solid) with { Place = solid.Place * Place });
    }

    public void Press(Vector3 from, Vector3 to, float fromRadius, float toRadius, Paint paint, float? blend = null, Vector3 thin = default) =>
        Model.Limb(
            Vector3.Transform(from, Place), Vector3.Transform(to, Place), fromRadius * Size, toRadius * Size, Mixed(paint), blend,
            thin == default ? thin : Vector3.Normalize(Vector3.TransformNormal(thin, Place)) * thin.Length());

    public void AddLamp(Vector3 at) => Kit.AddLamp(Vector3.Transform(at, InThing));

    private Solid Painted(Solid solid) => solid switch
    {
        Lathe { Stripe: { } stripe } lathe => lathe with { Paint = Mixed(solid.Paint), Stripe = Mixed(stripe) },
        Tube { Stripe: { } stripe } tube => tube with { Paint = Mixed(solid.Paint), Stripe = Mixed(stripe) },
        Bloom bloom => bloom with { Paint = Mixed(solid.Paint), Heart = Mixed(bloom.Heart) },
        _ => solid with { Paint = Mixed(solid.Paint) },
    };

    /// <summary>Paint that stands for another one is white: its brightness is the shade of the other.</summary>
    private Paint Mixed(Paint paint)
    {
        if (paint.Dye == Each && Turn is { } other)
            paint = paint with { Colour = other.Colour * paint.Colour.X * 2, Gloss = Math.Max(paint.Gloss, other.Gloss), Dye = other.Dye };
        return paint.Times(Shade);
    }
}
