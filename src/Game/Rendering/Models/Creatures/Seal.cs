/*
 * Lays out a seal from a few measures, most of them shares of Girth, Length and Head, so that one
 * plan serves slim and stout animals. Shape sets the joints along the spine first, then covers
 * them from the middle to the tail, adds the head through AddHead and finally the front flippers.
 * Each coat limb of the trunk and neck has a pale, narrower one beneath it for the belly. The
 * Anatomy it returns gives the places and radii on which traits build.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Fennic.Rendering.Models.Motions;

namespace Halvorn.Fennic.Rendering.Models.Creatures;

/// <summary>
/// The body plan of seals: a drop that lies on its belly. Bones: body, chest, neck, head with eyes and mouth, tail, tailTip, and flippers that
/// are front legs.
/// </summary>
public sealed record Seal : Creature
{
    public float Length { get; init; } = 0.5f;
    public float Girth { get; init; } = 0.2f;
    /// <summary>How high it carries its head above the chest, and how far ahead.</summary>
    public Vector2 Neck { get; init; } = new(0.16f, 0.12f);
    public float Head { get; init; } = 0.17f;
    /// <summary>
    /// X is how far the two pads of the muzzle reach ahead, Y their radius, from which nose,
    /// whiskers and smile take their size.
    /// </summary>
    public Vector2 Muzzle { get; init; } = new(0.03f, 0.075f);
    /// <summary>
    /// Sizes the front flippers and the tail fins alike.
    /// </summary>
    public float Flipper { get; init; } = 0.2f;
    /// <summary>Little ears, as sea lions have them.</summary>
    public float Ear { get; init; }

    /// <summary>
    /// The neck counts only with its forward part, Y; with the defaults this is 0.5 + 0.28 + 0.12 +
    /// 0.17 = 1.07.
    /// </summary>
    protected override float Extent => Length + Girth * 1.4f + Neck.Y + Head;
    protected override float Blend => Girth * 0.5f;

    public override Repertoire Repertoire => SealMotions.All;

    /// <summary>
    /// The head grows before Size shrinks the whole, so a pup's head is 0.6 × 1.3 = 0.78 of its
    /// parent's while its length is only 0.6 × 0.8 = 0.48.
    /// </summary>
    protected override Creature Young => this with
    {
        Coat = Palette.Snow, Light = Palette.Snow, Pattern = Pattern.None, Size = Size * 0.6f, Head = Head * 1.3f, Eye = Eye * 1.15f,
        Neck = Neck * 0.8f, Length = Length * 0.8f,
    };

    protected override Anatomy Shape(ClayModel model)
    {
        // Heights follow the radii used below, which keeps the belly on the ground: 0.92 against a
        // radius of 1 here, 0.55 against 0.58 at the rear. Change one and the other must follow.
        var middle = new Vector3(0, Girth * 0.92f, 0);
        var chest = new Vector3(0, Girth * 1.02f, Length * 0.36f);
        var rear = new Vector3(0, Girth * 0.55f, -Length * 0.42f);
        var end = new Vector3(0, Girth * 0.3f, -Length * 0.72f);
        var head = chest + new Vector3(0, Neck.X + Girth * 0.5f, Neck.Y);
        // Lowered by 0.22 and 0.84 thick, the pale limb comes out 0.06 of the girth below the coat
        // but stays inside it at the sides and on top.
        var low = new Vector3(0, -Girth * 0.22f, 0.01f);

        model.Bone("body", "", middle).Limb(middle, rear, Girth, Girth * 0.58f, Coat.Marked)
            .Limb(middle + low, rear + low * 0.6f, Girth * 0.84f, Girth * 0.48f, Light)
            .Bone("chest", "body", middle).Limb(middle, chest, Girth, Girth * 0.9f, Coat.Marked)
            .Limb(middle + low, chest + low, Girth * 0.84f, Girth * 0.8f, Light)
            .Bone("neck", "chest", chest)
            .Limb(chest, head - new Vector3(0, Head * 0.3f, Head * 0.2f), Girth * 0.84f, Head * 0.82f, Coat.Marked)
            .Limb(chest + new Vector3(0, 0, Girth * 0.2f), head - new Vector3(0, Head * 0.5f, 0), Girth * 0.66f, Head * 0.62f, Light)
            .Bone("tail", "body", rear, loose: 0.15f).Limb(rear, end, Girth * 0.56f, Girth * 0.26f, Coat)
            .Bone("tailTip", "tail", end, loose: 0.25f);
        // The tip of the tail is the bone opened last, so the fins move with it.
        foreach (var (_, x) in ClayModel.Sides)
            model.Add(Features.Leaf(
                Coat.Times(0.85f), end + new Vector3(0, 0, Girth * 0.2f), end + new Vector3(x * 0.5f, -0.05f, -0.8f) * Flipper,
                Flipper * 0.42f, null, 0.25f, true, 8));

        AddHead(model, head);
        foreach (var (side, x) in ClayModel.Sides)
        {
            var shoulder = chest + new Vector3(x * Girth * 0.72f, -Girth * 0.3f, -Girth * 0.1f);
            // The tip rests 0.02 above the ground, out beyond the flank and a little behind the
            // shoulder.
            var tip = new Vector3(x * (Girth * 0.9f + Flipper * 0.72f), 0.02f, shoulder.Z - Flipper * 0.35f);
            // The leaf begins 0.15 of its way before the shoulder, inside the body, so its root
            // stays hidden when the flipper turns.
            model.Bone("legFront" + side, "chest", shoulder)
                .Add(Features.Leaf(
                    Coat.Times(0.85f), Vector3.Lerp(shoulder, tip, -0.15f), tip, Flipper * 0.5f, new(x * 0.3f, 1, 0), 0.28f, true, 8));
        }
        return new Anatomy(this, head, Head, head + new Vector3(0, -0.2f, 1) * Head, chest, Girth, rear, Girth);
    }

    private void AddHead(ClayModel model, Vector3 head)
    {
        model.Bone("head", "neck", head - new Vector3(0, Head * 0.5f, Head * 0.3f)).Ball(head, Head, Coat);
        var snout = head + new Vector3(0, -Head * 0.28f, Head * 0.75f);
        foreach (var (_, x) in ClayModel.Sides)
        {
            // The pads stand one radius apart, so they overlap into a single muzzle with a soft
            // furrow.
            model.Limb(
                snout + new Vector3(x * Muzzle.Y * 0.5f, 0, 0), snout + new Vector3(x * Muzzle.Y * 0.5f, -0.01f, Muzzle.X), Muzzle.Y,
                Muzzle.Y * 0.9f, Light, Head * 0.12f);
            // Ear is the width as a share of the head; at 0 there are none.
            if (Ear > 0)
                model.Add(Features.Leaf(
                    Coat.Times(0.85f), head + new Vector3(x * 0.95f, 0.2f, -0.1f) * Head, head + new Vector3(x * 1.2f, -0.05f, -0.45f) * Head,
                    Head * Ear, new(x, 0, 0.5f), 0.4f, true, 6));
            // Two whiskers from one root: a negative drop rises, a positive one falls.
            foreach (var drop in (ReadOnlySpan<float>)[-0.05f, 0.2f])
            {
                var whisker = snout + new Vector3(x * Muzzle.Y * 1.2f, -0.1f * Muzzle.Y, Muzzle.Y * 0.5f);
                model.Add(Lathe.Rod(Dark, whisker, whisker + new Vector3(x, -drop, -0.15f) * Head * 0.6f, 0.004f, 0.003f, 3));
            }
        }
        var tip = snout + new Vector3(0, Muzzle.Y * 0.55f, Muzzle.X + Muzzle.Y * 0.72f);
        model.Add(Lathe.Ball(Dark.Shiny, Muzzle.Y * 0.4f, 8, 4).Scaled(1.3f, 0.85f, 0.8f).At(tip));
        Features.Smile(model, Dark, tip + new Vector3(0, -Muzzle.Y * 0.75f, 0), Muzzle.Y * 1.1f);
        Features.Eyes(model, head, Head * Eye, EyeTurn, 12);
        // This bone must come last, or nose, smile and eyes would join it instead of the head. It
        // carries no clay and marks a point below the nose.
        model.Bone("mouth", "head", tip + new Vector3(0, -Muzzle.Y, 0));
    }
}
