using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Fennic.Rendering.Models.Motions;

namespace Halvorn.Fennic.Rendering.Models.Creatures;

/// <summary>
/// The body plan of snakes: a rope of bones that clips lay into curves. Bones: body in the middle, spine1 to spine4 ahead of it, then neck
/// and head with eyes and mouth, and spineBack1 to spineBack5 behind.
/// </summary>
public sealed record Snake : Creature
{
    public const int Ahead = 4, Behind = 5;

    public float Length { get; init; } = 2.6f;
    public float Girth { get; init; } = 0.085f;
    public float Head { get; init; } = 0.13f;

    /// <summary>Curled up it takes less than half of its length.</summary>
    protected override float Extent => Length * 0.42f;
    protected override float Blend => Girth * 0.5f;

    public override Repertoire Repertoire => SnakeMotions.All;

    protected override Creature Young => this with { Size = Size * 0.5f, Head = Head * 1.35f, Eye = Eye * 1.1f, Length = Length * 0.75f };

    protected override Anatomy Shape(ClayModel model)
    {
        var piece = Length / (Ahead + Behind + 2);
        var at = new Vector3(0, Girth, 0);
        model.Bone("body", "", at);
        for (var i = 1; i <= Behind; i++)
        {
            var next = at - new Vector3(0, 0, piece);
            model.Bone("spineBack" + i, i == 1 ? "body" : "spineBack" + (i - 1), at);
            Piece(at, next, GirthAt(-(i - 1f) / Behind), GirthAt(-(float)i / Behind));
            at = next;
        }
        at = new Vector3(0, Girth, 0);
        for (var i = 1; i <= Ahead + 1; i++)
        {
            var next = at + new Vector3(0, 0, piece);
            model.Bone(i > Ahead ? "neck" : "spine" + i, i == 1 ? "body" : "spine" + (i - 1), at);
            Piece(at, next, GirthAt((i - 1f) / (Ahead + 1)), GirthAt(i / (Ahead + 1f)));
            at = next;
        }
        var head = at + new Vector3(0, Head * 0.3f, Head * 0.5f);
        model.Bone("head", "neck", at).Ball(head, Head, Coat, thin: new(0, 0.78f, 0))
            .Limb(
                head + new Vector3(0, -0.1f, 0.4f) * Head, head + new Vector3(0, -0.22f, 0.95f) * Head, Head * 0.72f, Head * 0.5f, Coat,
                thin: new(0, 0.7f, 0));
        var tip = head + new Vector3(0, -0.3f, 1.4f) * Head;
        foreach (var (_, x) in ClayModel.Sides)
            model.Add(Lathe.Rod(
                Palette.Coral, tip + new Vector3(0, 0, Head * 0.3f), tip + new Vector3(x * 0.12f, 0.02f, 0.5f) * Head, 0.008f, 0.005f, 4));
        model.Add(Lathe.Rod(Palette.Coral, tip - new Vector3(0, 0, Head * 0.2f), tip + new Vector3(0, 0, Head * 0.3f), 0.01f, 0.008f, 4));
        Features.Eyes(model, head, Head * Eye, EyeTurn, 20);
        model.Bone("mouth", "head", tip);
        return new Anatomy(this, head, Head, tip, at, Girth, at - new Vector3(0, 0, piece), Girth);

        void Piece(Vector3 from, Vector3 to, float thick, float thin) =>
            model.Limb(from, to, thick, thin, Coat.Marked).Limb(
                from - new Vector3(0, thick * 0.25f, 0), to - new Vector3(0, thin * 0.25f, 0), thick * 0.85f, thin * 0.85f, Light);

        // From -1 at the end of the tail to 1 at the neck.
        float GirthAt(float way) => Girth * (way < 0 ? MathF.Sqrt(1.02f + way) : 1 - 0.35f * way * way);
    }
}
