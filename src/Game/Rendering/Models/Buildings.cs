/*
 * Puts together the models of park buildings from simple solids: boxes, discs and lathes, which
 * are outlines of radius and height turned about an upright axis. Sizes are in cells, with x to
 * the side, y upward and z towards the front. Each public method makes a new model and adds its
 * parts from the ground up, while the private helpers return parts that several steps or buildings
 * need. Parts overlap a little or differ slightly in depth, so that no gaps open and no two faces
 * share a plane; keep that when changing a number.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>Houses and stands, each told by the large thing on its roof, so that nobody has to read.</summary>
public static class Buildings
{
    private static readonly Paint Window = new Paint(new Vector3(0.36f, 0.30f, 0.30f)).Lit;

    /// <summary>Two by two cells.</summary>
    public static ClayModel TicketOffice()
    {
        var model = new ClayModel("ticket office")
            .Add(
                new Box(Stone, 1.86f, 0.12f, 1.66f, 0.04f),
                new Box(Plaster, 1.6f, 0.98f, 1.4f, 0.03f).At(0, 0.1f, 0),
                new Box(Stone.Times(1.1f), 1.64f, 0.26f, 1.44f, 0.03f).At(0, 0.1f, 0),
                new Box(Window, 1.0f, 0.42f, 0.03f).At(0, 0.52f, 0.70f),
                new Box(Palette.Oak, 1.2f, 0.06f, 0.30f, 0.02f).At(0, 0.47f, 0.78f),
                new Box(Palette.Oak, 0.05f, 0.42f, 0.05f, 0.01f).At(0, 0.52f, 0.72f));
        // x carries the side, so one list of parts gives both; what has no x in its place would
        // land twice on the same spot.
        foreach (var (_, x) in ClayModel.Sides)
            model.Add(
                new Box(Palette.Oak, 0.11f, 0.98f, 0.11f).At(x * 0.78f, 0.1f, 0.68f),
                new Box(Palette.Oak, 0.11f, 0.98f, 0.11f).At(x * 0.78f, 0.1f, -0.68f),
                new Box(Window, 0.03f, 0.36f, 0.42f).At(x * 0.80f, 0.52f, 0),
                new Box(Palette.Oak, 0.06f, 0.05f, 0.54f, 0.015f).At(x * 0.82f, 0.48f, 0),
                new Box(Palette.Oak, 0.05f, 0.36f, 0.04f, 0.01f).At(x * 0.81f, 0.52f, 0));
        // Hung at z 0.70, the front of the walls, which are 1.4 deep.
        model.Add(Awning(1.3f, 0.42f, 8, Coral, Cream, new(0, 1.02f, 0.70f)));
        // Half sizes of 1.02 and 0.9 against the walls' 0.8 and 0.7 leave eaves of about 0.2 all
        // round.
        model.Add(Roof(Coral.Towards(Palette.Oak, 0.25f), 1.02f, 0.9f).At(0, 1.06f, 0));
        // The inner board is 0.10 deep and the outer one 0.08 at the same z, so its face stands
        // out by 0.01.
        return model.Add(
            new Box(Sun.Times(0.86f), 0.86f, 0.44f, 0.08f, 0.03f).Turned(tilt: -5).At(0, 1.40f, 0.66f),
            new Box(Sun.Times(1.08f), 0.76f, 0.34f, 0.10f, 0.03f).Turned(tilt: -5).At(0.004f, 1.45f, 0.66f))
            .Add(Paw(Coral, 0.125f, new(0.015f, 1.60f, 0.72f)));
    }

    /// <summary>An arch across a path of two cells. The fox with the large ears greets the visitors.</summary>
    public static ClayModel Gate()
    {
        var model = new ClayModel("entrance gate");
        // Pillars 0.40 wide at 1.35 from the middle leave 2.3 cells between them, and their wider
        // feet still 2.18, enough for the path.
        foreach (var (_, x) in ClayModel.Sides)
            model.Add(
                new Box(Stone.Times(0.9f), 0.52f, 0.16f, 0.52f, 0.03f).At(x * 1.35f, 0, 0),
                new Box(Stone.Times(1.12f), 0.40f, 1.3f, 0.40f, 0.04f).At(x * 1.35f, 0.14f, 0),
                new Box(Coral, 0.42f, 0.09f, 0.42f, 0.02f).At(x * 1.35f, 1.06f, 0),
                new Box(Stone.Times(0.95f), 0.52f, 0.10f, 0.52f, 0.03f).At(x * 1.35f, 1.42f, 0),
                Lathe.Ball(Cream.Lit, 0.15f, 10, 7).At(x * 1.35f, 1.68f, 0),
                Lathe.Post(Iron, 0.08f, 0.06f).At(x * 1.35f, 1.51f, 0));

        const int planks = 11;
        for (var i = 0; i < planks; i++)
        {
            // Counted from the top of the arch: the whole-number half of 11 is 5, so the angles
            // run from -57.5 to 57.5 degrees and plank 5 is the crown. With another number of
            // planks the arch would span another angle.
            var angle = (i - planks / 2) * 11.5f;
            // Sine goes to x and cosine to y because the angle starts at the top; the crown gets
            // (0, 1) and so a height of 0.86 + 0.96 = 1.82.
            var (x, y) = MathF.SinCos(angle * MathF.PI / 180);
            model.Add(new Box(i % 2 == 0 ? Coral : Cream, 0.28f, 0.36f, 0.15f, 0.03f)
                .Turned(tilt: -angle).At(x * 1.28f, 0.86f + y * 0.96f, 0));
        }
        // All parts of the head are placed from here, so moving this point moves the whole fox.
        var face = new Vector3(0, 2.24f, 0.06f);
        Paint fur = 0xF3C98B;
        model.Add(
            Lathe.Ball(fur, 0.36f, 14, 9).Scaled(1.12f, 0.92f, 0.55f).At(face),
            Lathe.Ball(Cream, 0.15f, 10, 6).Scaled(1.2f, 0.8f, 0.9f).At(face + new Vector3(0, -0.10f, 0.12f)),
            Lathe.Ball(Nose.Shiny, 0.05f, 8, 5).At(face + new Vector3(0, -0.04f, 0.25f)));
        // The glint's shift of -0.01 is not multiplied by x, so it lies on the same side in both
        // eyes, as from one lamp.
        foreach (var (_, x) in ClayModel.Sides)
            model.Add(
                Ear(fur, 0.31f, 0.52f, x, 0),
                Ear(Rose, 0.19f, 0.36f, x, 0.05f),
                Lathe.Ball(Ink.Shiny, 0.05f, 8, 5).At(face + new Vector3(x * 0.15f, 0.04f, 0.16f)),
                Lathe.Ball(Snow, 0.018f, 6, 4).At(face + new Vector3(x * 0.15f - 0.01f, 0.07f, 0.205f)));
        return model;

        // The outline is widest at 35% of the height and is then pressed flat to 0.3. The tilt
        // leans each ear outward, and the rose one is set 0.05 forward, as it would otherwise be
        // hidden within the fur.
        Solid Ear(Paint paint, float width, float height, float x, float forward) =>
            new Lathe(paint, 8, new(0.01f, 0), new(width * 0.5f, height * 0.35f), new(width * 0.3f, height * 0.75f), new(0, height))
                .Scaled(1, 1, 0.3f).Turned(tilt: -x * 27).At(face + new Vector3(x * 0.20f, 0.19f, forward));
    }

    /// <summary>A round bar under a striped roof with a cup on it.</summary>
    public static ClayModel DrinksKiosk()
    {
        // The cream ring is 0.015 wider than the mint one, so it shows as a band around it.
        var model = new ClayModel("drinks kiosk")
            .Add(
                Lathe.Post(Stone, 0.78f, 0.07f, 12), Ring(Mint, 0.62f, 0.06f, 0.44f), Ring(Cream, 0.635f, 0.16f, 0.32f),
                Lathe.Post(Palette.Oak, 0.72f, 0.06f, 14).At(0, 0.44f, 0), Lathe.Post(Window, 0.34f, 0.55f, 8).At(0, 0.48f, 0));
        // The number of posts has to match the five colours below, which are picked by the same
        // index; a sixth would be out of range.
        for (var i = 0; i < 5; i++)
        {
            // A fifth of a turn for each post, and 0.6 radians more to turn the whole circle.
            var (x, z) = MathF.SinCos(i * MathF.Tau / 5 + 0.6f);
            model.Add(
                Lathe.Rod(Cream, new(x * 0.62f, 0.48f, z * 0.62f), new(x * 0.62f, 1.1f, z * 0.62f), 0.03f, 0.03f),
                new Lathe(new[] { Sun, Coral, Sky, Mint, Berry }[i], 7, new(0.03f, 0), new(0.045f, 0.10f), new(0, 0.10f))
                    .At(x * 0.55f + 0.12f, 0.50f, z * 0.55f));
        }
        // The outline begins at the axis, goes out along the underside and returns over the top.
        // At the posts' radius of 0.62 the underside is at about 1.04, so posts that end at 1.1
        // reach into the roof.
        Vector2[] roof = [new(0, 0), new(0.90f, -0.06f), new(0.93f, 0.05f), new(0.5f, 0.30f), new(0.18f, 0.42f), new(0, 0.43f)];
        // The cup's foot at 1.46 is sunk into the roof, whose top is at 1.51. The blue sleeve is a
        // few thousandths wider than the cup at both its ends, and the two berry rods share a
        // point, where the straw bends.
        return model.Add(
            new Lathe(Coral, 16, roof) { Stripe = Cream }.At(0, 1.08f, 0),
            new Lathe(Snow, 12, new(0.15f, 0), new(0.22f, 0.44f), new(0, 0.44f)).At(0, 1.46f, 0),
            new Lathe(Sky, 12, new(0.172f, 0.12f), new(0.206f, 0.30f)).At(0, 1.463f, 0),
            new Lathe(Sky.Times(1.1f), 12, new(0, 0), new(0.24f, 0), new(0.24f, 0.05f), new(0.1f, 0.10f), new(0, 0.10f)).At(0, 1.89f, 0),
            Lathe.Rod(Berry, new(0.04f, 1.95f, 0), new(0.13f, 2.26f, 0.04f), 0.028f, 0.028f),
            Lathe.Rod(Berry, new(0.13f, 2.26f, 0.04f), new(0.27f, 2.30f, 0.08f), 0.028f, 0.028f));
    }

    /// <summary>A cart with an awning and a cone that is larger than any child could wish.</summary>
    public static ClayModel IceCreamStand()
    {
        var model = new ClayModel("ice-cream stand")
            .Add(
                new Box(Cream, 1.3f, 0.44f, 0.68f, 0.05f).At(0, 0.17f, 0),
                new Box(Rose.Times(1.05f), 1.33f, 0.12f, 0.71f, 0.03f).At(0, 0.22f, 0),
                new Box(Palette.Oak, 1.42f, 0.06f, 0.80f, 0.02f).At(0, 0.61f, 0));
        foreach (var (_, x) in ClayModel.Sides)
        {
            // The back posts are higher than the front ones because the awning falls forward.
            foreach (var z in (ReadOnlySpan<float>)[-0.33f, 0.33f])
                model.Add(Lathe.Rod(Cream, new(x * 0.62f, 0.64f, z), new(x * 0.62f, z > 0 ? 1.20f : 1.34f, z), 0.026f, 0.026f));
            // A wheel's radius equals the height of its centre, 0.19, so it touches the ground.
            // The hub is thicker than the wheel and stands out from it.
            model.Add(
                Slab.Disc(Walnut, 0.19f, 0.07f).At(x * 0.42f, 0.19f, 0.37f),
                Slab.Disc(Sun, 0.08f, 0.09f, 10).At(x * 0.42f, 0.19f, 0.375f));
        }
        // Centred at 0.68, just above the counter's top at 0.67, so about half of each ball is
        // seen.
        foreach (var (x, paint) in new[] { (-0.42f, Rose), (-0.14f, Mint.Times(1.2f)), (0.14f, Cream), (0.42f, Palette.Oak) })
            model.Add(Lathe.Ball(paint, 0.10f, 9, 6).At(x, 0.68f, 0.12f));
        model.Add(Awning(1.5f, 0.98f, 10, Rose.Towards(Berry, 0.35f), Cream, new(0, 1.42f, -0.48f)));
        // The foot of the cone; its rim, the scoops and the cherry are stacked from here, each
        // sunk into the one below.
        Vector3 cone = new(0.0f, 1.36f, -0.12f);
        return model.Add(
            new Lathe(Sand, 10, new(0.03f, 0), new(0.19f, 0.46f), new(0, 0.46f)).At(cone),
            new Lathe(Sand.Times(0.85f), 10, new(0.2f, 0.42f), new(0.21f, 0.48f), new(0, 0.48f)).At(cone),
            Lathe.Ball(Rose, 0.215f, 12, 8).At(cone + new Vector3(0, 0.58f, 0)),
            Lathe.Ball(Cream, 0.17f, 12, 7).At(cone + new Vector3(0.02f, 0.83f, 0)),
            Lathe.Ball(Coral.Shiny, 0.06f, 8, 5).At(cone + new Vector3(0.03f, 1.02f, 0)));
    }

    /// <summary>Striped cloth that falls forward from a wall and ends in scallops.</summary>
    private static Solid[] Awning(float width, float depth, int stripes, Paint first, Paint second, Vector3 at)
    {
        // For a width of 1.3 and 8 stripes this is 0.1625, and the first stripe's middle lies at
        // 0.08 - 0.65, about -0.57.
        var strip = width / stripes;
        const float slope = 22;
        // The given depth is measured level, so the cloth falls by tan 22° of it and is itself
        // depth / cos 22° long: 0.42 gives a drop of 0.17 and a length of 0.45.
        var drop = MathF.Tan(slope * MathF.PI / 180) * depth;
        // The place given is the middle of the upper edge. Each stripe is centred halfway down the
        // slope and 1% too wide, to close the seams; its scallop hangs at the lower edge in the
        // same colour.
        return [.. Enumerable.Range(0, stripes).SelectMany(i => new Solid[]
        {
            new Box(i % 2 == 0 ? first : second, strip * 1.01f, 0.035f, depth / MathF.Cos(slope * MathF.PI / 180), 0.012f)
                .Turned(nod: slope).At(at + new Vector3((i + 0.5f) * strip - width / 2, -drop / 2, depth / 2)),
            Slab.Disc(i % 2 == 0 ? first : second, strip * 0.5f, 0.034f, 10)
                .Scaled(1, 1.25f, 1).At(at + new Vector3((i + 0.5f) * strip - width / 2, -drop, depth)),
        })];
    }

    /// <summary>A hipped roof in three courses of tiles.</summary>
    private static Solid Roof(Paint paint, float halfWidth, float halfDepth)
    {
        // The square root of 2: a lathe of four sides has its radius at the corners, so this makes
        // a square with half sides of 1, which the scaling turns into the wanted half width and
        // depth.
        const float corner = 1.4142f;
        // Where the radius grows again, from 0.72 to 0.75 and from 0.44 to 0.47, the upper course
        // juts out over the lower.
        return new Lathe(
            paint, 4, new(0, 0), new(corner, 0), new(corner, 0.07f), new(0.72f * corner, 0.27f), new(0.75f * corner, 0.31f),
            new(0.44f * corner, 0.48f), new(0.47f * corner, 0.52f), new(0.12f * corner, 0.72f), new(0, 0.74f)) { Faceted = true }
            .Scaled(halfWidth, 1, halfDepth);
    }

    /// <summary>
    /// The toes are given in units of the size: at 0.125 the outer ones lie about 0.10 to the side
    /// and 0.03 up.
    /// </summary>
    private static Solid[] Paw(Paint paint, float size, Vector3 at)
    {
        (float X, float Y)[] toes = [(-0.82f, 0.22f), (-0.3f, 0.62f), (0.3f, 0.62f), (0.82f, 0.22f)];
        return
        [
            Slab.Disc(paint, size * 0.62f, 0.04f, 12).Scaled(1.2f, 0.95f, 1).At(at + new Vector3(0, -size * 0.35f, 0)),
            .. toes.Select(toe => Slab.Disc(paint, size * 0.26f, 0.04f, 9).Scaled(1, 1.25f, 1).At(at + new Vector3(toe.X, toe.Y, 0) * size)),
        ];
    }

    /// <summary>
    /// The outline does not reach the axis, so the ring is open above and below, and other parts
    /// have to cover its ends.
    /// </summary>
    private static Lathe Ring(Paint paint, float radius, float low, float high) => new(paint, 14, new(radius, low), new(radius, high));
}
