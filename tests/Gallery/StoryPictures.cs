/*
 * Writes WebP pictures of animals, models and two small compositions, and then a landscape for
 * each park. Take orders the first kind from a PhotoStudio, which answers through callbacks, and
 * keeps the player going until every order is answered; Save moves each picture down and writes
 * it. The landscapes follow one after another, each cut out of a loading screen that is built,
 * photographed and destroyed again. The folder has to exist, since nothing here creates it.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Ui.Loading;
using SkiaSharp;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Gallery;

/// <summary>
/// Takes the pictures that have to be there before any model is: those of the loading screen and of the story that new players see, each
/// without anything behind it, and the landscapes that the world map shows. They lie in "content/client/pictures".
/// </summary>
internal static class StoryPictures
{
    private const int Size = 512, Quality = 85;
    /// <summary>
    /// Has a name of its own because Take compares with it to turn this one model.
    /// </summary>
    private const string Gate = "scenery_gate";

    private static readonly string[] Animals =
    [
        "fennec", "rabbit", "alpaca", "goat", "meerkat", "ostrich", "panda_red", "macaw", "capuchin", "zebra", "flamingo", "giraffe",
        "tortoise", "python_green", "tiger", "sea_lion", "lion", "penguin", "koi", "clownfish", "elephant", "fox_arctic", "gorilla",
        "galago", "panda", "owl", "seal", "dolphin", "porcupine", "bear_polar", "turtle_sea", "shark_reef", "crocodile_dwarf",
    ];

    private static readonly string[] Models =
    [
        "scatter_oak", "scatter_birch", "scatter_cherry", "scatter_fir", "scatter_palm", "scatter_acacia", "scatter_bamboo",
        "scatter_reeds", "scatter_rock", "scatter_rock_sun", "scatter_rock_snow", Gate, "scenery_lamp",
    ];

    /// <summary>The world map shows of each park what one sees on the way there.</summary>
    private static readonly (string Park, string Screen)[] Landscapes =
    [
        ("park_main", "DefaultScreen"), ("park_zaz_second", "SecondPark"), ("park_zaz_savanna", "Savanna"), ("park_zaz_rehab", "Rehab"),
        ("park_terra", "Terrarium"), ("park_zaz_ocean", "Ocean"), ("park_zaz_ice", "Ice"), ("park_aqua", "Aquarium"),
        ("park_nocta", "Noctarium"),
    ];

    /// <summary>
    /// Returns only when all files are written. It sleeps between the steps of the player, so it
    /// holds up the thread that calls it.
    /// </summary>
    public static void Take(Host host, DrivenPlayer player, string folder)
    {
        var studio = host.World.Create("studio").Add<PhotoStudio>();
        // Orders not yet answered: Order raises it, the callback lowers it, and the loop below
        // ends at zero.
        var waiting = 0;
        foreach (var animal in Animals) Order(animal, at => at.Create("figure").Add(new Figure { Id = $"animal_{animal}" }));
        // The file name leaves out all up to the first underscore: "scatter_rock_sun" becomes
        // "rock_sun.webp". What remains must not equal the name of an animal or another model, or
        // one picture would overwrite the other.
        foreach (var model in Models) Order(model[(model.IndexOf('_') + 1)..], at =>
        {
            // Model gets no other hint here than the name of the object that it is added to.
            var thing = at.Create(model);
            // Seen from the side, one foot of it would stand higher than the other.
            if (model == Gate) thing.Transform.Yaw = 0;
            thing.Add<Model>();
        });
        // The figure is raised by 0.1 to stand in the basket that Balloon builds round the same
        // origin.
        Order("balloon", at =>
        {
            at.Add(new ModelRenderer { Mesh = Balloon().Build() });
            at.Create("figure").Add(new Figure { Id = "npc_ida" }).Transform.LocalPosition = new(0, 0.1f, 0);
        });
        Order("box", at =>
        {
            at.Create("straw_crate").Add<Model>();
            // Scaled to about half and raised by 0.5, so that the fox goes with the crate below
            // it.
            var fennec = at.Create("figure").Add(new Figure { Id = "animal_fennec" }).Transform;
            (fennec.LocalPosition, fennec.LocalScale) = (new(0, 0.5f, 0), new(0.52f));
        });
        while (waiting > 0)
        {
            player.Wait();
            // Models are pressed in real time.
            Thread.Sleep(20);
        }
        Classes.Add(typeof(Landscape).Assembly);
        foreach (var (park, screen) in Landscapes) TakeLandscape(host, player, screen, Path.Combine(folder, $"icon_{park}_cardimage.webp"));

        void Order(string name, Action<SceneObject> build)
        {
            waiting++;
            studio.Take(Size, Size, build, picture =>
            {
                // Counted down before the picture is looked at: an order that yields nothing must
                // also count as answered, or the loop in Take would never end.
                waiting--;
                if (picture is null) Log.Warning($"There is nothing to be seen of {name}.");
                else Save(picture, Path.Combine(folder, $"{name}.webp"));
            });
        }
    }

    /// <summary>The middle of a loading screen, without its title.</summary>
    private static void TakeLandscape(Host host, DrivenPlayer player, string screen, string file)
    {
        var canvas = host.World.Create(screen);
        canvas.Add<CanvasRoot>();
        // The title has to go before the picture is taken. A screen without a Logo would end the
        // run here with an exception.
        Template.Load($"loading/{screen}").Create(canvas).FindBelow<Logo>()!.Object.Destroy();
        // Gives the new screen a moment to be laid out and the destroyed title time to go.
        player.Wait(0.2);
        using var whole = host.Picture();
        // Cuts out 960 by 480, twice as wide as high like the card of 640 by 320, so both sides
        // shrink to two thirds and nothing is distorted. The window has to be at least 1120 by
        // 630; other numbers here need the same proportion.
        using var part = SKImage.FromBitmap(whole).Subset(new SKRectI(160, 150, 1120, 630));
        using var card = new SKBitmap(640, 320);
        part.ScalePixels(card.PeekPixels(), new SKSamplingOptions(SKCubicResampler.Mitchell));
        using var data = card.Encode(SKEncodedImageFormat.Webp, Quality);
        File.WriteAllBytes(file, data.ToArray());
        // Otherwise this screen would still be there when the next one is photographed.
        canvas.Destroy();
    }

    /// <summary>The shadow of a <see cref="Standee"/> lies at the lower edge, so what is wide and low is let down to there.</summary>
    private static void Save(Texture picture, string file)
    {
        // Counts the rows below the last byte above 127, so faint traces such as a soft edge are
        // ignored. With four bytes to a pixel and 512 pixels to a row, index 819200 is pixel
        // 204800 in row 400, which leaves 511 - 400 = 111 rows below.
        var below = picture.Height - 1 - picture.Pixels.LastIndexOfAnyExceptInRange((byte)0, (byte)127) / 4 / picture.Width;
        using var surface = SKSurface.Create(new SKImageInfo(picture.Width, picture.Height));
        // Keeps a margin of 3 % of the size, about 15 pixels: with 111 empty rows the picture
        // moves down by some 96, and one that touches the edge moves up by 15.
        using (var whole = picture.ToImage()) surface.Canvas.DrawImage(whole, 0, below - Size * 0.03f, SKSamplingOptions.Default);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Webp, Quality);
        File.WriteAllBytes(file, data.ToArray());
    }

    /// <summary>
    /// Puts together basket, rim, envelope and ropes. The points of the lathe are pairs of radius
    /// and height: it starts at 0.34, is widest with 1.2 at a height of 1.35 and closes at 2.5.
    /// Raised by 1.5, it ends at 4.
    /// </summary>
    private static ClayModel Balloon()
    {
        var balloon = new ClayModel("balloon").Add(
            new Box(Sand, 0.62f, 0.42f, 0.62f, 0.05f),
            new Box(Oak, 0.68f, 0.07f, 0.68f, 0.03f).At(0, 0.38f, 0),
            new Lathe(
                Coral, 16, new(0.34f, 0), new(0.62f, 0.3f), new(1.0f, 0.8f), new(1.2f, 1.35f), new(1.16f, 1.8f), new(0.9f, 2.2f),
                new(0.5f, 2.42f), new(0, 2.5f)) { Stripe = Sun }.At(0, 1.5f, 0));
        // Pairs each side in x with each in z for the ropes; at 0.28 they stay within the basket's
        // half width of 0.31.
        foreach (var (_, x) in ClayModel.Sides)
            foreach (var (_, z) in ClayModel.Sides)
                balloon.Add(new Box(Walnut, 0.03f, 1.15f, 0.03f, 0).At(x * 0.28f, 0.4f, z * 0.28f));
        return balloon;
    }
}
