/*
 * Builds the clay model of a low animal on four legs, either shelled or spiked. Shape sets the
 * height of the body, presses it, and then adds head, tail and legs from the points it worked out.
 * Three independent switches choose the parts: Shell decides between domes and spikes and also
 * moves head, tail and legs; a Snout longer than Head gives long jaws with teeth; a Flipper above
 * 0 replaces the legs. Pieces go to the bone opened last, so the order of calls decides what moves
 * together.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Fennic.Rendering.Models.Motions;

namespace Halvorn.Fennic.Rendering.Models.Creatures;

/// <summary>
/// The body plan of what keeps close to the ground: turtles and crocodiles. Bones: body, neck, head with eyes, jaw and mouth, a tail of
/// three, four legs.
/// </summary>
public sealed record Crawler : Creature
{
    public float Length { get; init; } = 0.3f;
    public float Girth { get; init; } = 0.14f;
    public float Head { get; init; } = 0.115f;
    /// <summary>Length of the snout.</summary>
    public float Snout { get; init; } = 0.03f;
    public float Neck { get; init; } = 0.17f;
    public float Tail { get; init; } = 0.1f;
    /// <summary>
    /// Thickness of the legs and the measure for the height of the feet; flippers don't use it.
    /// </summary>
    public float Leg { get; init; } = 0.06f;
    /// <summary>Front legs that are flippers: their length.</summary>
    public float Flipper { get; init; }
    /// <summary>
    /// Null means a bare back with spikes, a thicker tail that melts into the body, and feet closer
    /// to it.
    /// </summary>
    public Paint? Shell { get; init; }
    /// <summary>Height of the shell as a share of its width.</summary>
    public float Dome { get; init; } = 0.72f;

    /// <summary>
    /// The tail is left out, as Size asks. The defaults give 0.3 + 0.14 + 0.17 + 0.23 + 0.03 =
    /// 0.87, and height isn't compared because these animals are longer than high.
    /// </summary>
    protected override float Extent => Length + Girth + Neck + Head * 2 + Snout;
    protected override float Blend => 0.05f;

    public override Repertoire Repertoire => CrawlerMotions.All;

    /// <summary>
    /// Snout shrinks while Head grows, which shifts the test for long jaws. The young keep them if
    /// the adult Snout is more than 1.3 / 0.7, about 1.86, times its Head.
    /// </summary>
    protected override Creature Young => this with
    {
        Size = Size * 0.5f, Head = Head * 1.3f, Eye = Eye * 1.1f, Snout = Snout * 0.7f, Tail = Tail * 0.8f,
    };

    protected override Anatomy Shape(ClayModel model)
    {
        var height = Girth + (Shell is null ? 0.045f : 0.03f);
        var (rear, front) = (new Vector3(0, height, -Length / 2), new Vector3(0, height, Length / 2));
        var head = front + new Vector3(0, Shell is null ? 0.05f : 0.09f, Neck + Girth * 0.4f);
        // The light limb lies 0.04 lower and is a little narrower, so it shows as a belly. At a
        // Girth of 0.14 the flattened coat reaches 0.119 below the middle and the belly 0.166.
        model.Bone("body", "", new(0, height, 0)).Limb(rear, front, Girth, Girth, Coat, thin: new(0, 0.85f, 0))
            .Limb(rear - new Vector3(0, 0.04f, 0), front - new Vector3(0, 0.04f, 0), Girth * 0.9f, Girth * 0.9f, Light);
        // The dome and its rim have fixed radii of 0.29 and 0.31 that don't follow Length or
        // Girth. A species with another body needs a look at how the shell sits.
        if (Shell is { } shell)
            model.Ball(new(0, height + 0.02f, 0), 0.29f, shell.Marked.Sharp, 0.02f, new(0, Dome, 0))
                .Ball(new(0, height - 0.01f, 0), 0.31f, shell.Times(0.8f).Sharp, 0.02f, new(0, 0.22f, 0));
        else AddSpikes(model, height);

        AddHead(model, front, head);
        AddTail(model, rear);
        AddLegs(model, height);
        return new Anatomy(this, head, Head, head + new Vector3(0, -0.03f, Head * 0.6f + Snout), front, Girth, rear, Girth);
    }

    private void AddSpikes(ClayModel model, float height)
    {
        // Seven pairs run from the front end of the spine to the rear one, as i / 6 goes from 0 to
        // 1. At a Girth of 0.14 the back is about 0.111 high at 0.05 from the middle and the
        // spikes start at 0.109, just below the skin.
        for (var i = 0; i < 7; i++)
            foreach (var (_, x) in ClayModel.Sides)
                model.Add(new Lathe(Coat.Times(0.78f), 5, new(0.035f, 0), new(0, 0.06f))
                    .At(x * 0.05f, height + Girth * 0.78f, Length * (0.5f - i / 6f)));
    }

    private void AddHead(ClayModel model, Vector3 front, Vector3 head)
    {
        var snouted = Snout > Head;
        var tip = head + new Vector3(0, -0.045f, Head * 0.6f + Snout);
        model.Bone("neck", "body", front).Limb(front, head - new Vector3(0, 0.02f, 0.02f), Girth * 0.62f, Head * 0.72f, Coat)
            .Bone("head", "neck", head - new Vector3(0, 0, Head * 0.5f)).Ball(head, Head, Coat)
            .Limb(head + new Vector3(0, -0.03f, Head * 0.5f), tip, Head * 0.72f, Head * 0.55f, Coat, thin: new(0, snouted ? 0.55f : 0.8f, 0));
        // A short face ends here, with a smile and without a jaw bone.
        if (!snouted)
        {
            Features.Smile(model, Dark, tip + new Vector3(0, -0.02f, Head * 0.5f), Head * 0.5f);
            Features.Eyes(model, head, Head * Eye, EyeTurn, 14);
            model.Bone("mouth", "head", tip + new Vector3(0, -Head * 0.5f, Head * 0.4f));
            return;
        }

        foreach (var (_, x) in ClayModel.Sides)
        {
            model.Ball(head + new Vector3(x * 0.07f, 0.09f, 0.03f), 0.052f, Coat, 0.02f)
                .Ball(tip + new Vector3(x * 0.035f, 0.045f, 0.03f), 0.03f, Coat.Times(0.9f), 0.02f);
            // The teeth are added before the jaw bone is opened, so they stay with the head when
            // the jaw drops. Their places are fixed numbers, from 0.14 to 0.365 ahead of the head,
            // and don't follow Head or Snout.
            for (var i = 0; i < 4; i++)
                model.Add(new Lathe(Palette.Snow, 4, new(0, -0.045f), new(0.016f, 0))
                    .At(head + new Vector3(x * (0.094f - i * 0.006f), -0.045f, 0.14f + i * 0.075f)));
        }
        var hinge = head + new Vector3(0, -0.06f, Head * 0.2f);
        model.Bone("jaw", "head", hinge)
            .Limb(
                hinge, tip + new Vector3(0, -0.045f, -0.01f), Head * 0.6f, Head * 0.48f, Light.Towards(Coat, 0.3f).Sharp,
                thin: new(0, 0.42f, 0));
        // Opened here because the eyes of this head are set by hand on the two bumps; without it
        // they would move with the jaw.
        model.Bone("eyes", "head", head + new Vector3(0, 0.06f, 0));
        // The light spot is shifted by -0.008 on both sides, not mirrored, so both eyes seem lit
        // from the same direction.
        foreach (var (_, x) in ClayModel.Sides)
            model.Add(
                Lathe.Ball(Palette.Ink.Shiny, Head * Eye, 8, 5).At(head + new Vector3(x * 0.092f, 0.105f, 0.055f)),
                Lathe.Ball(Palette.Snow, Head * Eye * 0.36f, 6, 4).At(head + new Vector3(x * 0.095f - 0.008f, 0.127f, 0.075f)));
        model.Bone("mouth", "head", tip + new Vector3(0, -0.05f, 0.04f));
    }

    private void AddTail(ClayModel model, Vector3 rear)
    {
        string[] bones = ["body", "tail", "tailMiddle", "tailTip"];
        var (thick, at) = (Girth * (Shell is null ? 0.85f : 0.3f), rear);
        for (var i = 1; i <= 3; i++)
        {
            // Half of Girth is added to the length because the tail starts inside the body. The
            // defaults give three steps of 0.17 / 3, about 0.057.
            var next = at + new Vector3(0, -0.02f, -(Tail + Girth * 0.5f) / 3);
            var thin = i == 3 ? 0.022f : thick * 0.62f;
            // Each bone hangs on the one before it, with "body" at index 0, and gets looser toward
            // the tip: 0.1, 0.2, 0.3.
            model.Bone(bones[i], bones[i - 1], at, loose: 0.1f * i);
            if (Shell is null) model.Limb(at, next, thick, thin, Coat);
            else model.Add(Features.Tube(Coat, at, next, thick, thin, closed: i == 3));
            (at, thick) = (next, thin);
        }
    }

    private void AddLegs(ClayModel model, float height)
    {
        foreach (var (side, x) in ClayModel.Sides)
        foreach (var (end, z) in new[] { ("Front", Length * 0.42f), ("Back", -Length * 0.42f) })
        {
            var hip = new Vector3(x * Girth * 0.8f, height - 0.02f, z * (Shell is null ? 1 : 1.3f));
            // With a shell the feet move out so that they aren't hidden. By default a front foot
            // is at 0.25 and 0.203, about 0.32 from the middle and past the rim of 0.31; without
            // the wider stance it would be at 0.26.
            var foot = new Vector3(x * (Girth + (Shell is null ? 0.07f : 0.11f)), Leg * 0.85f, z * (Shell is null ? 1 : 1.45f) + 0.02f);
            model.Bone("leg" + end + side, "body", hip);
            if (Flipper > 0)
            {
                var length = end == "Front" ? Flipper : Flipper * 0.5f;
                // Dividing by the length cancels the multiplication at the end, so front and hind
                // flippers both drop by 0.55 of the height. The check above keeps the length from
                // being 0.
                var tip = hip + new Vector3(x * 0.92f, -height * 0.55f / length, end == "Front" ? -0.25f : -0.7f) * length;
                // Lerp with -0.1 goes back beyond the hip, which roots the flipper inside the
                // body.
                model.Add(Features.Leaf(Coat, Vector3.Lerp(hip, tip, -0.1f), tip, length * 0.4f + 0.04f, new(x * 0.3f, 1, 0), 0.32f, true, 10));
                continue;
            }
            model.Limb(hip, foot, Leg * 1.1f, Leg, Coat)
                .Limb(foot, foot + new Vector3(x * 0.01f, -0.01f, 0.05f), Leg, Leg * 0.85f, Coat.Times(0.93f));
        }
    }
}
