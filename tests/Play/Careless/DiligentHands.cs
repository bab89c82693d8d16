/*
 * Plays one burst of a few linked clicks, in which each step follows up what the one before has
 * opened. Do looks at the screen anew at each step and hands over to one helper: popups come
 * first, then an input mode other than the default, a care panel, a window, a context menu, and
 * last the park itself. ClickOne and Go share the counts in tried, which last from one burst to
 * the next and favour what was chosen least. Do joins the phrases that the helpers return into the
 * account of the burst.
 */
using System.Numerics;
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs.Feeding;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Needs;

namespace Halvorn.Tests.Play.Careless;

/// <summary>He carries through what he begins: opens the menu of a thing, chooses what he hasn't chosen yet, says yes, and sets down what he holds.</summary>
internal sealed class DiligentHands(TestGame game, Random whim)
{
    private const int Steps = 8;

    /// <summary>
    /// Compared with an object's own name, exactly and with case, so "close" would not count as a
    /// way out.
    /// </summary>
    private static readonly string[] WaysOut = ["Close", "CloseButton", "Cancel", "No", "Later", "Back"];

    /// <summary>
    /// How often each sort was chosen, missing ones counting as none. Go puts "thing " before its
    /// keys, which keeps templates apart from the names that ClickOne counts.
    /// </summary>
    private readonly Dictionary<string, int> tried = [];

    /// <returns>What he has done.</returns>
    public string Do()
    {
        var story = new List<string>();
        // Each branch adds one phrase, so the story is as long as the steps taken. With nothing
        // open, the burst therefore ends at the sixth pass at the earliest, after five phrases.
        for (var step = 0; step < Steps; step++)
        {
            // The order matters: a window may still be open behind a popup, and would be clicked
            // instead if it were asked about first. He shuns the ways out of a popup nine times in
            // ten, those of a window five times in six.
            if (TestGame.FrontPopup is { IsOpen: true } and Component popup) story.Add(ClickWithin(popup.Object, whim.Next(10) > 0));
            else if (!game.Service<IInputManager>().IsDefaultInputMode()) story.Add(SetDown());
            else if (game.CarePanel is { } panel) story.Add(Care(panel));
            else if (game.Service<INavigator>().CurrentNavigate?.WindowInstance is { IsOpen: true } window)
                story.Add(whim.Next(8) == 0 ? DragOut(window.Object) : ClickWithin(window.Object, avoid: whim.Next(6) > 0));
            else if (game.Host.World.FindAll<ContextMenuButton>().Where(static button => button.Config is not null && button.Button.Usable).ToArray() is [_, ..] menu)
                story.Add(ClickOne(menu.Select(static button => (Element)button.Button), static button => $"menu {button.Object.FindAbove<ContextMenuButton>()?.Config?.Icon}"));
            else if (story.Count > 4) break;
            else story.Add(whim.Next(5) < (step == 0 ? 1 : 3) ? ClickMenu() : Visit());
            // He may have left the game, or met an error.
            if (game.Host.World.System<Lifecycle>().ExitCode is not null) break;
            game.Run(whim.Next(4) == 0 ? 1.2 : 0.4);
            // Stopping here leaves the step that brought the complaint as the last phrase of the
            // story.
            if (game.Complaints is not []) break;
        }
        return $"Carries through: {string.Join("; ", story)}.";
    }

    private string ClickWithin(SceneObject place, bool avoid) => ClickOne(
        game.Host.World.FindAll<Element>().Where(element => element.Usable && element.Object.Find<IPointerTarget>() is not null && Within(element.Object, place)
            && (!avoid || !WaysOut.Contains(element.Object.Name))), NameOf);

    private string ClickMenu() => ClickOne(
        game.Host.World.FindAll<Element>().Where(static element => element.Usable && element.Object.Find<IPointerTarget>() is not null), NameOf);

    /// <summary>
    /// Things of one name make one choice, so a long row of like cards weighs no more than a single
    /// button.
    /// </summary>
    private string ClickOne(IEnumerable<Element> elements, Func<Element, string> name)
    {
        var sorts = elements.GroupBy(name).ToArray();
        whim.Shuffle(sorts);
        // OrderBy is stable, so after the shuffle equal counts stay in random order: with counts
        // 2, 0 and 0, either of the untried sorts may come first, and the one tried twice comes
        // last.
        foreach (var sort in sorts.OrderBy(sort => tried.GetValueOrDefault(sort.Key)).Take(25))
        {
            // Counted even if no spot is found below, so that a hidden sort sinks back instead of
            // taking up the first places each time.
            tried[sort.Key] = tried.GetValueOrDefault(sort.Key) + 1;
            foreach (var element in whim.GetItems(sort.ToArray(), 2))
                if (game.SpotOn(element) is { } pixel)
                {
                    game.Player.Click(pixel);
                    return sort.Key;
                }
        }
        game.Player.Press(Key.Escape);
        return "Escape";
    }

    private string DragOut(SceneObject window)
    {
        var cards = game.Host.World.FindAll<ProductCard>().Where(card => card.Usable && Within(card.Object, window)).ToArray();
        if (cards is [] || game.SpotOn(cards[whim.Next(cards.Length)]) is not { } from) return "finds no card";
        game.Player.Drag(from, new(game.Host.Window.Width * (0.3f + whim.NextSingle() * 0.4f), game.Host.Window.Height * (0.25f + whim.NextSingle() * 0.4f)), 0.4);
        return "drags out a card";
    }

    /// <summary>Mostly where it is offered, sometimes elsewhere, now and then turned.</summary>
    private string SetDown()
    {
        if (whim.Next(3) == 0)
        {
            game.Player.Click(new Vector2(whim.Next(game.Host.Window.Width), whim.Next(game.Host.Window.Height)));
            return "clicks elsewhere";
        }
        // Turning doesn't end the step: Escape or Enter still follows.
        if (whim.Next(5) == 0) game.Player.Press(Key.R);
        if (whim.Next(7) == 0)
        {
            game.Player.Press(Key.Escape);
            return "puts it away";
        }
        game.Player.Press(Key.Enter);
        return "sets it down";
    }

    /// <summary>Mostly he does what the panel asks for, to its end or not.</summary>
    private string Care(NeedWidget panel)
    {
        var kind = panel.GetType().Name;
        if (whim.Next(4) == 0) return $"{kind}: {ClickWithin(panel.Object, avoid: false)}";
        try
        {
            if (panel is FeedingWidget buckets) game.Take(whim.Next(4) == 0 ? buckets.ButtonPremium : buckets.ButtonFree);
            // One to eleven steps, as the upper bound is exclusive. The panel is asked for anew
            // each time because a step may close it.
            for (var steps = whim.Next(1, 12); steps > 0 && game.CarePanel is not null; steps--) game.CareOnce();
        }
        // Somebody walks about in between, or all is done.
        catch (Exception missed) when (missed is InvalidOperationException or NullReferenceException) { return $"{kind} missed"; }
        return kind;
    }

    private string Nurse()
    {
        var needy = game.Service<IInstanceManager>().Current.EntityManager.GetEntities()
            .Where(static thing => thing.GetModule<EnclosureDataProvider>() is { HasActiveNeed: true } && TestGame.PinOf(thing) is not null).ToArray();
        if (needy is []) return Go();
        var home = whim.GetItems(needy, 1)[0];
        game.LookAt(home.Spatial.CenterCell.X, home.Spatial.CenterCell.Y);
        if (TestGame.PinOf(home)?.Object.FindAllBelow<Element>().Select(game.SpotOn).FirstOrDefault(static spot => spot is not null) is not { } pin) return "looks at the hungry";
        game.Player.Click(pin);
        game.Run(0.5);
        return $"nurses {TestGame.NameOf(home)}";
    }

    private string Visit() => whim.Next(5) == 0 ? Nurse() : Go();

    private string Go()
    {
        var sorts = game.ThingsToClick.GroupBy(TestGame.TemplateOf).ToArray();
        if (sorts is []) return "sees nothing";
        whim.Shuffle(sorts);
        var sort = sorts.OrderBy(sort => tried.GetValueOrDefault($"thing {sort.Key}")).First();
        tried[$"thing {sort.Key}"] = tried.GetValueOrDefault($"thing {sort.Key}") + 1;
        var thing = whim.GetItems(sort.ToArray(), 1)[0];
        var name = TestGame.NameOf(thing);
        game.LookAt(thing.Spatial.CenterCell.X, thing.Spatial.CenterCell.Y);
        if (whim.Next(3) == 0 && TestGame.PinOf(thing)?.Object.FindAllBelow<Element>().Select(game.SpotOn).FirstOrDefault(static spot => spot is not null) is { } pin)
        {
            game.Player.Click(pin);
            return $"the pin of {name}";
        }
        // The phrase tells where he looked; if no spot is found, nothing is clicked.
        if (game.SpotOn(thing) is { } pixel) game.Player.Click(pixel);
        return $"goes to {name}";
    }

    /// <summary>
    /// Climbs from the thing through its parents; a thing lies within itself, and null, past the
    /// root, within nothing.
    /// </summary>
    private static bool Within(SceneObject? thing, SceneObject above) => thing is not null && (thing == above || Within(thing.Parent, above));

    /// <summary>
    /// At most four names, outermost first: a button E under A/B/C/D gives B/C/D/E. Equal paths
    /// fall into one sort in ClickOne.
    /// </summary>
    private static string NameOf(Element element)
    {
        var names = new Stack<string>();
        for (var at = element.Object; at is not null && names.Count < 4; at = at.Parent) names.Push(at.Name);
        return string.Join('/', names);
    }
}
