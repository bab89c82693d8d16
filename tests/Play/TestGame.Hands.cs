using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Tests.Play;

/// <content>
/// The player's hands on the interface. They send real pointer events and reach only what a player can: a test fails on what is covered,
/// off the screen or switched off, and says which.
/// </content>
public sealed partial class TestGame
{
    /// <summary>Seconds that something may take to come within reach.</summary>
    private const double ReachTime = 5;

    /// <summary>So much faster may a thing move with each second that it isn't caught, in pixels a second.</summary>
    private const float Impatience = 18;

    /// <summary>Where a thing is tried, as shares of its size: a badge may lie on its middle.</summary>
    private static readonly Vector2[] Spots = [new(0.5f), new(0.25f, 0.5f), new(0.75f, 0.5f), new(0.5f, 0.25f), new(0.5f, 0.75f)];

    /// <summary>Where he has clicked last, and on what.</summary>
    private (Vector2 At, SceneObject? Under) tapped;

    private CanvasStage Canvases => Host.World.System<CanvasStage>();

    /// <summary>Whether something shows these words or has this name.</summary>
    public bool Shows(string words) => Find(words).Any();

    /// <summary>Whether the player could click on it now, without scrolling.</summary>
    public bool CanClick(string words) => Find(words).Any(element => Aim(element).Pixel is not null);

    /// <summary>Where the player could click on it now, if he can.</summary>
    public Vector2? SpotOn(Element element) => Aim(element).Pixel;

    /// <summary>Clicks on what shows these words, or else on what has this name, as soon as it is within reach and stands still.</summary>
    public void Click(string words) => Tap(Reach($"\"{words}\"", () => Find(words)));

    public void Click(Element element) => Tap(Reach(element.Object.Name, () => [element]));

    /// <summary>Opens a dropdown and picks one of its options.</summary>
    public void Choose(string dropdown, string option)
    {
        Click(dropdown);
        var field = Find(dropdown).OfType<Dropdown>().First();
        var number = field.Options.Index().First(known => known.Item.Text == option).Index;
        Click(Host.World.FindAll<Control>().Where(static row => row.Object.Name == "Option").ElementAt(number));
    }

    /// <summary>Waits for a popup to come to the front.</summary>
    public T Popup<T>() where T : class, INotification
    {
        Until(() => FrontPopup is T { IsOpen: true }, $"a {typeof(T).Name} is open");
        return (T)FrontPopup!;
    }

    /// <summary>Waits for a popup that offers this answer, gives it, and waits for the popup to go.</summary>
    public void Answer(string words)
    {
        Until(() => Offered().Any(), $"a popup offers \"{words}\"");
        var (popup, asked) = (FrontPopup!, FrontPopup!.GetData());
        Tap(Reach($"\"{words}\"", Offered));
        Until(() => FrontPopup != popup || popup.GetData() != asked, "the popup has gone", ReachTime);

        IEnumerable<Element> Offered() =>
            FrontPopup is { IsOpen: true } and Component front ? Find(words).Where(found => Within(found.Object, front.Object)) : [];
    }

    public static INotification? FrontPopup => PopupManager.Instance?.GetActiveNotification();

    /// <summary>He reads what his last click has brought under the pointer. Who clicks at once makes a double click of it.</summary>
    private void Tap(Vector2 at)
    {
        var under = Canvases.At(at);
        if (under != tapped.Under && Vector2.Distance(at, tapped.At) < 10) Run(0.5);
        tapped = (at, under);
        Player.Click(at);
    }

    private IEnumerable<Element> Find(string words)
    {
        var elements = Host.World.FindAll<Element>().ToList();
        return elements.Where(element => WordsOf(element) == words).Concat(elements.Where(element => element.Object.Name == words));
    }

    /// <summary>Waits until one of them can be pointed at and stands still. Lists are scrolled to it.</summary>
    private Vector2 Reach(string what, Func<IEnumerable<Element>> candidates)
    {
        var (last, slack) = (default(Vector2?), 0f);
        return Reach(what, () =>
        {
            var aims = candidates().Select(element => Aim(Revealed(element)));
            var aim = aims.FirstOrDefault(aim => aim.Pixel is not null, aims.FirstOrDefault(Target.Not("is not there")));
            (var before, last) = (last, aim.Pixel);
            if (aim.Pixel is not { } pixel) return aim;
            // What never stops, such as the pin of an animal that walks, is caught after a while.
            var frame = (float)Player.FrameLength;
            return before is { } was && Vector2.Distance(was, pixel) <= (slack += Impatience * frame) * frame ? aim : Target.Not("keeps moving");
        });
    }

    private Vector2 Reach(string what, Func<Target> aim)
    {
        Target target = default!;
        Player.WaitUntil(() => (target = aim()).Pixel is not null, ReachTime);
        NoteMissingIcons();
        return target.Pixel ?? throw new OutOfReachException($"The player can't reach {what}: it {target.Obstacle}.\n{LastWords}");
    }

    private Target Aim(Element element)
    {
        if (!element.Usable) return Target.Not("is switched off");
        return Target.First(Spots.Select(spot => element.ToPixels(spot * new Vector2(element.Width, element.Height))).Select(pixel =>
            !OnScreen(pixel) ? Target.Not("is off the screen")
            : Canvases.At(pixel) is not { } top ? Target.Not("lets the pointer through")
            // Words are clicked through the button that they stand on.
            : Within(top, element.Object) || Within(element.Object, top) ? new Target(pixel)
            : Target.Not($"is covered by {top}")));
    }

    private bool OnScreen(Vector2 pixel) => pixel.X >= 0 && pixel.Y >= 0 && pixel.X < Canvases.Width && pixel.Y < Canvases.Height;

    private static Element Revealed(Element element)
    {
        if (element.Object.FindAbove<ScrollView>() is { } view && view != element) view.Reveal(element);
        return element;
    }

    private static bool Within(SceneObject? thing, SceneObject above) =>
        thing is not null && (thing == above || Within(thing.Parent, above));

    private static string? WordsOf(Element element) => element switch
    {
        PriceButton price => price.Amount,
        Button button => button.Label,
        Tab tab => tab.Label,
        Toggle toggle => toggle.Label,
        Mark mark => mark.Label,
        TaskCard task => task.Title,
        MenuItem item => item.Label,
        Category category => category.Label,
        ListRow row => row.Title,
        ProductCard card => card.Title,
        Tooltip bubble => bubble.Content,
        Text text => text.Content,
        Window window => window.Title,
        _ => null,
    };

    /// <summary>A pixel to point at, or why there is none.</summary>
    private readonly record struct Target(Vector2? Pixel, string Obstacle = "")
    {
        public static Target Not(string obstacle) => new(null, obstacle);

        /// <summary>The first that can be pointed at, or else what is in the way of the very first.</summary>
        public static Target First(IEnumerable<Target> targets) =>
            targets.FirstOrDefault(target => target.Pixel is not null, targets.FirstOrDefault(Not("is nowhere")));
    }
}
