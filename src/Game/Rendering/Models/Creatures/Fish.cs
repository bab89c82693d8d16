/*
 * Builds the clay model of a swimmer along one level line, with head, body and tail as shares of
 * Length and Girth. Shape presses the coat and a lower light belly, adds the face at the front,
 * and ends with the tail and the paired fins. Fluke turns the tail fin from standing to flat and
 * also chooses the motions. Pieces go to the bone opened last, which is why the loop over the
 * sides has to return to the tip of the tail.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Fennic.Rendering.Models.Motions;

namespace Halvorn.Fennic.Rendering.Models.Creatures;

/// <summary>The body plan of all that only swims, whales included. Bones: body, head with eyes and mouth, tail, tailTip, fins.</summary>
public sealed record Fish : Creature
{
    public float Length { get; init; } = 0.5f;
    /// <summary>Half the height of the body, and its width as a share of that.</summary>
    public float Girth { get; init; } = 0.13f;
    public float Width { get; init; } = 0.72f;
    /// <summary>Length of the snout.</summary>
    public float Snout { get; init; } = 0.02f;
    /// <summary>Height of the fin on the back, and how far ahead it stands.</summary>
    public Vector2 Back { get; init; } = new(0.1f, 0);
    public float Fins { get; init; } = 0.13f;
    public float Tail { get; init; } = 0.18f;
    /// <summary>The fluke of a dolphin lies flat; the tail of a fish stands.</summary>
    public bool Fluke { get; init; }
    /// <summary>
    /// Null takes the coat times 0.88, for the back, side and tail fins alike.
    /// </summary>
    public Paint? FinPaint { get; init; }

    protected override float Extent => Length + Girth + Snout;
    /// <summary>
    /// Follows Girth, so that slim and stout bodies melt in the same proportion; the default is
    /// 0.0325.
    /// </summary>
    protected override float Blend => Girth * 0.25f;

    public override Repertoire Repertoire => Fluke ? FishMotions.Whales : FishMotions.Fish;

    /// <summary>
    /// There is no number for the head: its radius is 0.84 of Girth, so the thicker body also gives
    /// the young their large head.
    /// </summary>
    protected override Creature Young => this with
    {
        Size = Size * 0.55f, Girth = Girth * 1.2f, Eye = Eye * 1.25f, Snout = Snout * 0.7f, Tail = Tail * 0.85f,
    };

    protected override Anatomy Shape(ClayModel model)
    {
        var height = Girth * 1.6f;
        var (front, middle) = (new Vector3(0, height, Length * 0.3f), new Vector3(0, height, -Length * 0.05f));
        var (rear, end) = (new Vector3(0, height, -Length * 0.34f), new Vector3(0, height, -Length * 0.55f));
        var flat = new Vector3(Width, 0, 0);
        // Lowers the belly so that it shows from below. At the middle it reaches 0.25 + 0.84 =
        // 1.09 of Girth down, past the 1.0 of the coat, while its narrower sides stay inside.
        var low = new Vector3(0, -Girth * 0.25f, 0);
        var fin = FinPaint ?? Coat.Times(0.88f);

        // The fin on the back is added before the head bone is opened and so moves with the body.
        // It starts inside the back, and its tip stands Back.X less 0.2 of Girth above it: 0.074
        // by default.
        model.Bone("body", "", middle).Limb(front, middle, Girth * 0.86f, Girth, Coat.Marked, thin: flat)
            .Limb(middle, rear, Girth, Girth * 0.62f, Coat.Marked, thin: flat)
            .Limb(front + low, middle + low, Girth * 0.72f, Girth * 0.84f, Light, thin: flat)
            .Limb(middle + low, rear + low, Girth * 0.84f, Girth * 0.46f, Light, thin: flat)
            .Add(Features.Leaf(
                fin, new(0, height + Girth * 0.6f, middle.Z + Back.Y + Back.X * 0.4f),
                new(0, height + Girth * 0.8f + Back.X, middle.Z + Back.Y - Back.X * 0.55f),
                Back.X * 1.35f, Vector3.UnitX, 0.2f, false, 7))
            .Bone("head", "body", front).Ball(front, Girth * 0.84f, Coat.Marked, thin: flat);
        var snout = front + new Vector3(0, -Girth * 0.18f, Girth * 0.7f);
        // Above 0.05 the snout counts as long and gets a slimmer end. The smile below repeats the
        // test to stay at that end, so both must change together. The young have 0.7 of the
        // length: 0.06 becomes 0.042 and turns blunt.
        model.Limb(
            snout, snout + new Vector3(0, -Girth * 0.05f, Snout), Girth * 0.42f, Girth * (Snout > 0.05f ? 0.24f : 0.36f),
            Light.Towards(Coat, 0.5f), Girth * 0.25f);
        Features.Smile(model, Dark, snout + new Vector3(0, -Girth * 0.1f, Snout + Girth * (Snout > 0.05f ? 0.2f : 0.36f)), Girth * 0.4f);
        Features.Eyes(model, front, Girth * Eye, EyeTurn, 14, ring: EyeRing);
        model.Bone("mouth", "head", snout + new Vector3(0, -Girth * 0.2f, Snout + Girth * 0.4f));

        model.Bone("tail", "body", rear).Limb(rear, end, Girth * 0.6f, Girth * 0.26f, Coat.Marked, thin: flat)
            .Bone("tailTip", "tail", end, loose: 0.12f);
        foreach (var (side, x) in ClayModel.Sides)
        {
            // For a standing tail the sign of the side means up or down, so the pair becomes an
            // upper and a lower lobe.
            var way = Fluke ? new Vector3(x * 0.9f, 0, -0.6f) : new Vector3(0, x * 0.75f, -0.8f);
            // The fin bone below is the open one after the first side, so the tip has to be chosen
            // again or the second lobe would hang on that fin.
            model.On("tailTip").Add(Features.Leaf(
                fin, end + new Vector3(0, 0, Girth * 0.15f), end + way * Tail, Tail * 0.62f, Fluke ? Vector3.UnitY : Vector3.UnitX, 0.2f, true));
            // At 0.8 of the half width the root lies inside the skin, which hides where the fin
            // begins.
            var root = front + new Vector3(x * Girth * Width * 0.8f, -Girth * 0.35f, -Length * 0.08f);
            model.Bone("fin" + side, "body", root, loose: 0.1f)
                .Add(Features.Leaf(
                    fin, root, root + new Vector3(x * 0.8f, -0.35f, -0.6f) * Fins, Fins * 0.62f, new(x * 0.3f, 1, 0), 0.2f, true, 7));
        }
        return new Anatomy(this, front, Girth * 0.84f, snout, front, Girth, rear, Girth);
    }
}
