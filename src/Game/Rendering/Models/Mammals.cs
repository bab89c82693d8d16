/*
 * Describes species as ready-made FourLegged values in static fields. What the numbers can't say
 * is in Special, which takes the model, the animal and the place of the head, chooses a bone and
 * adds parts to it. Some species are copies made by "with", so a change to Lioness also reaches
 * Lion, Tiger and Leopard, and one to Bear reaches Panda, unless the copy sets that value itself.
 * Static fields are filled from top to bottom, so a base must stand above its copies.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>Species that share the four-legged body plan: each is a line of numbers and what only it has.</summary>
public static class Mammals
{
    /// <summary>
    /// Palette.Lion is written in full, because Lion alone means the field below.
    /// </summary>
    public static readonly FourLegged Lioness = new("lioness", Palette.Lion)
    {
        Belly = Cream, Face = Cream, Feet = Cream.Towards(Palette.Lion, 0.4f), Ears = Rose, Tuft = Mane, Tail = new(0.16f, 0.42f),
        Back = 0.54f, Length = 0.52f, Girth = 0.195f, Chest = 0.22f, Neck = new(0.19f, 0.26f), Head = 0.24f, Muzzle = new(0.07f, 0.115f),
        Leg = 0.08f, Eye = 0.05f,
    };

    /// <summary>
    /// The ordinary ears are cut down to almost nothing, since Special makes its own. Its lengths
    /// are fixed numbers that suit a Head of 0.255 and don't follow when Head changes.
    /// </summary>
    public static readonly FourLegged Lion = Lioness with
    {
        Name = "lion", Chest = 0.24f, Head = 0.255f, Neck = new(0.24f, 0.26f), Ear = new(0.01f, 0.02f, 42),
        Special = (model, animal, head) =>
        {
            var mane = Mane.Sharp;
            model.On("head").Ball(head + new Vector3(0, -0.01f, -0.09f), 0.34f, mane, 0.03f, new(0, 0, 0.62f));
            // Ten tufts stand 36 degrees apart on a circle of 0.33. Neighbours are about 0.204
            // apart, less than two radii of 0.105, so the rim has no gaps.
            for (var angle = 18; angle < 360; angle += 36)
            {
                var (x, y) = MathF.SinCos(angle * MathF.PI / 180);
                model.Ball(head + new Vector3(x * 0.33f, y * 0.33f - 0.01f, -0.08f), 0.105f, mane, 0.03f);
            }
            // This part goes onto the neck bone, so it stays with the neck when the head turns.
            model.On("neck").Ball(head + new Vector3(0, -0.20f, -0.09f), 0.22f, mane, 0.06f);

            // The ears stand in front of the mane.
            foreach (var (side, x) in ClayModel.Sides)
            {
                var (root, tip) = (head + new Vector3(x * 0.15f, 0.17f, 0.06f), head + new Vector3(x * 0.27f, 0.34f, 0.07f));
                // Brings the pink leaf forward to about 0.052, past the 0.038 that the fur reaches
                // at its thickest; without it the pink would be buried.
                var inside = new Vector3(0, -0.01f, 0.03f);
                model.On("ear" + side)
                    .Add(
                        Features.Leaf(animal.Coat, root, tip, 0.17f, Vector3.UnitZ, 0.45f, true, 9),
                        Features.Leaf(
                            Rose, Vector3.Lerp(root, tip, 0.2f) + inside, Vector3.Lerp(root, tip, 0.86f) + inside, 0.11f, Vector3.UnitZ,
                            0.4f, true, 8));
            }
        },
    };

    /// <summary>
    /// Feet keeps the lioness's blend, because that was mixed from Palette.Lion once and does not
    /// follow Coat.
    /// </summary>
    public static readonly FourLegged Tiger = Lioness with
    {
        Name = "tiger", Coat = 0xF59A45, Tuft = Ink.Times(1.3f), Markings = new(Pattern.Stripes, Ink.Times(1.3f), 6.4f),
    };

    public static readonly FourLegged Leopard = Lioness with
    {
        Name = "leopard", Coat = 0xF4C878, Girth = 0.18f, Chest = 0.20f, Tuft = Walnut,
        Markings = new(Pattern.Spots, Walnut.Times(0.8f), 9),
    };

    /// <summary>
    /// Nose is null and Ear almost nothing, as Special puts the trunk and the large ears in their
    /// places. The lengths there are fixed and must be changed by hand along with Head.
    /// </summary>
    public static readonly FourLegged Elephant = new("elephant", Palette.Elephant)
    {
        Back = 0.84f, Length = 0.62f, Girth = 0.45f, Chest = 0.44f, Neck = new(0.30f, 0.50f), NeckGirth = 0.30f, Head = 0.37f,
        Muzzle = new(0.02f, 0.17f),
        Eye = 0.068f, EyeTurn = 38, Ear = new(0.01f, 0.02f, 60), Leg = 0.155f, Foot = 0.175f, Feet = Palette.Elephant.Times(0.9f),
        Tail = new(-0.42f, 0.10f), Tuft = Slate, Nose = null,
        Special = (model, animal, head) =>
        {
            var root = head + new Vector3(0, -0.16f, 0.30f);
            Vector3[] trunk = [
                root, root + new Vector3(0, -0.27f, 0.16f), root + new Vector3(0, -0.52f, 0.22f), root + new Vector3(0, -0.66f, 0.38f)];
            // The bones form a chain from the head, so each carries those after it. The radii
            // match at the joints: 0.155, 0.12, 0.095 and 0.08.
            model.Bone("trunk", "head", trunk[0]).Limb(trunk[0], trunk[1], 0.155f, 0.12f, Palette.Elephant)
                .Bone("trunkMiddle", "trunk", trunk[1]).Limb(trunk[1], trunk[2], 0.12f, 0.095f, Palette.Elephant)
                .Bone("trunkTip", "trunkMiddle", trunk[2]).Limb(trunk[2], trunk[3], 0.095f, 0.08f, Palette.Elephant.Times(1.05f));
            foreach (var (side, x) in ClayModel.Sides)
            {
                var (top, tip) = (head + new Vector3(x * 0.24f, 0.22f, -0.10f), head + new Vector3(x * 0.74f, -0.34f, -0.16f));
                var facing = new Vector3(x * 0.25f, 0.05f, 1);
                // The sails go onto the ear bones, but the tusks return to the head bone so that
                // they keep still when the ears move.
                model.On("ear" + side)
                    .Add(
                        Features.Leaf(Palette.Elephant, top, tip, 0.62f, facing, 0.2f, true, 12),
                        Features.Leaf(
                            Rose.Towards(Palette.Elephant, 0.4f), Vector3.Lerp(top, tip, 0.14f) + new Vector3(x * 0.01f, 0, 0.035f),
                            Vector3.Lerp(top, tip, 0.9f) + new Vector3(x * 0.01f, 0, 0.035f), 0.46f, facing, 0.18f, true, 12))
                    .On("head")
                    .Add(Lathe.Rod(
                        Snow.Shiny, head + new Vector3(x * 0.17f, -0.22f, 0.33f), head + new Vector3(x * 0.21f, -0.36f, 0.56f), 0.04f,
                        0.018f));
            }
        },
    };

    public static readonly FourLegged Giraffe = new("giraffe", Palette.Giraffe)
    {
        Back = 0.98f, Length = 0.44f, Girth = 0.21f, Chest = 0.24f, Neck = new(1.02f, 0.36f), NeckGirth = 0.10f, Head = 0.17f,
        Muzzle = new(0.15f, 0.095f),
        Eye = 0.045f, EyeTurn = 52, Ear = new(0.17f, 0.085f, 74), PointedEars = true, Leg = 0.07f, Foot = 0.08f, Tail = new(-0.36f, 0.12f),
        TailGirth = 0.022f,
        Face = Cream, Feet = Walnut, Belly = Cream, Tuft = Walnut, Markings = new(Pattern.Patches, 0xC9793A, 4.6f),
        Special = (model, animal, head) =>
        {
            // Each horn ends at a height of 0.28, inside the knob, which is centred at 0.30 with a
            // radius of 0.038.
            foreach (var (_, x) in ClayModel.Sides)
                model.On("head")
                    .Add(
                        Lathe.Rod(
                            Palette.Giraffe, head + new Vector3(x * 0.06f, 0.14f, -0.02f), head + new Vector3(x * 0.08f, 0.28f, -0.04f),
                            0.022f, 0.02f),
                        Lathe.Ball(Walnut, 0.038f, 7, 4).At(head + new Vector3(x * 0.08f, 0.30f, -0.04f)));
            // Features.Mane adds to the current bone, so the neck is chosen while the arguments
            // are read. The row runs from behind the head to the top of the chest, here 1.22 high,
            // and its tufts point mostly backward because the neck is steep.
            Features.Mane(
                model.On("neck"), 0xB9692F, head + new Vector3(0, 0, -animal.Head * 0.9f),
                new(0, animal.Back + animal.Chest, animal.Length / 2 - 0.02f), Vector3.Normalize(new(0, 0.3f, -0.9f)), 0.055f, 8);
        },
    };

    public static readonly FourLegged Zebra = new("zebra", Snow)
    {
        Back = 0.62f, Length = 0.46f, Girth = 0.215f, Chest = 0.22f, Neck = new(0.34f, 0.30f), NeckGirth = 0.12f, Head = 0.19f,
        Muzzle = new(0.15f, 0.105f),
        Eye = 0.046f, EyeTurn = 48, Ear = new(0.16f, 0.085f, 30), PointedEars = true, Leg = 0.068f, Foot = 0.075f, Feet = Ink.Times(1.5f),
        Face = Snow, Nose = Ink, Tail = new(-0.3f, 0.12f), TailGirth = 0.022f, Tuft = Ink.Times(1.3f),
        Markings = new(Pattern.Stripes, Ink.Times(1.2f), 6.2f),
        EyeRing = Snow, MarkedHead = true,
        Special = (model, animal, head) =>
        {
            // The mane is in two rows on two bones: this one follows the neck, the next one the
            // head, so the tufts between the ears turn with it.
            Features.Mane(
                model.On("neck"), Ink.Times(1.4f), head + new Vector3(0, 0.02f, -animal.Head * 0.95f),
                new(0, animal.Back + animal.Chest * 0.98f, animal.Length / 2 - 0.02f), Vector3.Normalize(new(0, 0.7f, -0.7f)), 0.075f);
            Features.Mane(
                model.On("head"), Ink.Times(1.4f), head + new Vector3(0, animal.Head * 0.98f, 0.04f),
                head + new Vector3(0, animal.Head * 0.62f, -animal.Head * 0.78f), Vector3.Normalize(new(0, 1, -0.2f)), 0.07f, 4);
            // Darkens the end of the snout with a ball 8 percent larger than Muzzle.Y. It lands on
            // the head bone only because the row before it chose that one.
            model.Ball(
                head + new Vector3(0, -animal.Head * 0.5f, animal.Head * 0.86f + animal.Muzzle.X), animal.Muzzle.Y * 1.08f,
                Slate.Times(0.6f).Sharp);
        },
    };

    public static readonly FourLegged Bear = new("brown bear", Palette.Bear)
    {
        Back = 0.52f, Length = 0.48f, Girth = 0.30f, Chest = 0.29f, Neck = new(0.18f, 0.36f), NeckGirth = 0.21f, Head = 0.27f,
        Muzzle = new(0.08f, 0.12f), Eye = 0.042f, EyeTurn = 29,
        Ear = new(0.13f, 0.19f, 42), Leg = 0.115f, Foot = 0.125f, Tail = new(0.0f, 0.05f), TailGirth = 0.06f, Face = Sand,
        Ears = Sand.Towards(Palette.Bear, 0.4f),
    };

    public static readonly FourLegged Panda = Bear with
    {
        Name = "panda", Coat = Snow, Face = Snow, Ears = Ink.Times(1.3f), Feet = Ink.Times(1.4f).Sharp, Legs = Ink.Times(1.4f).Sharp,
        Special = (model, animal, head) =>
        {
            var black = Ink.Times(1.4f).Sharp;
            foreach (var (side, x) in ClayModel.Sides)
            {
                // The patch lies 30 degrees to the side, one more than the EyeTurn of 29 taken
                // over from Bear, so it must be moved if that changes.
                var patch = Features.OnBall(head, animal.Head * 0.95f, x * 30, 7);
                model.On("head")
                    .Add(Lathe.Ball(black, 0.078f, 9, 6).Scaled(0.9f, 1.2f, 0.5f).Turned(turn: x * 30, tilt: x * 24).At(patch))
                    .On("ear" + side)
                    .Add(Lathe.Ball(black, 0.088f, 9, 6).Scaled(1, 1, 0.6f).At(head + new Vector3(x * 0.72f, 0.84f, -0.06f) * animal.Head));
            }
            // The black band over the shoulders: a ball of 1.07 chests, about 0.31 against 0.29,
            // so that it shows through the white coat, and thinned from front to back.
            model.On("body").Ball(new(0, animal.Back + 0.01f, animal.Length / 2), animal.Chest * 1.07f, black, thin: new(0, 0, 0.42f));
        },
    };

    /// <summary>The one that the game is named after.</summary>
    public static readonly FourLegged Fennec = new("fennec", 0xF6CF95)
    {
        Back = 0.24f, Length = 0.24f, Girth = 0.115f, Chest = 0.12f, Neck = new(0.13f, 0.11f), NeckGirth = 0.085f, Head = 0.165f,
        Muzzle = new(0.035f, 0.058f), Eye = 0.041f, EyeTurn = 34,
        Ear = new(0.32f, 0.19f, 33), PointedEars = true, Ears = Rose, Leg = 0.042f, Foot = 0.047f, Feet = Cream, Belly = Cream,
        Face = Cream, Tail = new(0.04f, 0.34f), TailGirth = 0.095f, BushyTail = true, Tuft = Walnut.Times(1.2f),
    };
}
