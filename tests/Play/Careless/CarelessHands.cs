/*
 * Picks one deed at a time by weight, carries it out through the player of the test game, and
 * returns a sentence about it for the diary. Deeds that need a target ask for a control or a thing
 * of the park that can be reached, and fall back to any pixel of the window. Targets are grouped
 * into sorts first, so that numerous things don't crowd out rare ones, and a shared tally favours
 * sorts seldom tried. All chance comes from one generator, so an additional draw anywhere changes
 * every choice after it.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Input;

namespace Halvorn.Tests.Play.Careless;

/// <summary>Pointer, keys and window in the hands of somebody who doesn't care what they do. Mostly he aims at something that he sees.</summary>
internal sealed class CarelessHands
{
    /// <summary>
    /// Escape is a deed of its own with its own weight.
    /// </summary>
    private static readonly Key[] Keys = [.. Enum.GetValues<Key>().Except([Key.Escape])];

    /// <summary>
    /// Input that forms and texts may stumble over: a blank, a number too large for a long, markup
    /// with a placeholder, a letter beyond ASCII, an emoji and 300 letters in a row.
    /// </summary>
    private static readonly string[] Words =
        ["Ada", "12", "-1", "999999999999999999999", " ", "'; DROP TABLE documents; --", "<b>{0}</b>", "Zoë 🦊", new('w', 300), "ada@example.org"];

    private readonly TestGame game;
    private readonly Random whim;
    private readonly (int Weight, Func<string> Do)[] deeds;
    private readonly Dictionary<string, int> tried = [];

    public CarelessHands(TestGame game, Random whim)
    {
        (this.game, this.whim) = (game, whim);
        // The weights count only in relation to each other. They add up to 111, so a control is
        // clicked in 50 of 111 cases.
        deeds =
        [
            (50, ClickControl), (12, ClickThing), (8, ClickAnywhere), (6, Drag), (6, PressEscape), (4, PressKey), (4, Type), (4, Turn), (2, Hold),
            (2, Carry), (2, FumbleWhileHolding), (4, ClickTwice), (2, UseOtherButton), (1, Pinch), (2, Wait), (1, Resize), (1, LookAway),
        ];
    }

    /// <returns>What he has done.</returns>
    public string Do()
    {
        var luck = whim.Next(deeds.Sum(static deed => deed.Weight));
        // Takes off one weight after the other until luck falls below zero. A luck of 55 becomes 5
        // after ClickControl and -7 after ClickThing, which is done. The highest, 110, ends at -1
        // with the last deed, so one is always found.
        return deeds.First(deed => (luck -= deed.Weight) < 0).Do();
    }

    public string ClickControl()
    {
        if (Pick(Controls()) is not var (control, pixel)) return ClickAnywhere();
        game.Player.Click(pixel);
        return $"Clicks on {PathOf(control)}.";
    }

    /// <summary>Goes to something in the park, wherever it is, and clicks on it.</summary>
    public string Visit()
    {
        // Only the first sort is drawn, so only that one is counted as tried. Throws if the park
        // has nothing to click on.
        var thing = whim.GetItems(Curiously(game.ThingsToClick.GroupBy(TestGame.TemplateOf)).First().ToArray(), 1)[0];
        var name = TestGame.NameOf(thing);
        game.LookAt(thing.Spatial.CenterCell.X, thing.Spatial.CenterCell.Y);
        if (game.SpotOn(thing) is { } pixel) game.Player.Click(pixel);
        return $"Goes to {name}.";
    }

    public string PressEscape()
    {
        game.Player.Press(Key.Escape);
        return "Presses Escape.";
    }

    /// <summary>Nobody plays on in a game that has ended.</summary>
    public void Pause(double seconds)
    {
        // A game that has ended is left as it is until CarelessPlayer.Check sees the exit code and
        // starts it again.
        if (game.Host.World.System<Lifecycle>().ExitCode is null) game.Run(seconds);
    }

    private string ClickThing()
    {
        if (PickThing() is not var (thing, pixel)) return ClickAnywhere();
        // The click may be its end.
        var name = TestGame.NameOf(thing);
        game.Player.Click(pixel);
        return $"Clicks on {name}.";
    }

    private string ClickAnywhere()
    {
        var pixel = Anywhere();
        game.Player.Click(pixel);
        return $"Clicks at {pixel}.";
    }

    private string UseOtherButton()
    {
        var (pixel, button) = (Aim(), whim.Next(2) == 0 ? PointerButton.Right : PointerButton.Middle);
        if (whim.Next(2) == 0) game.Player.Click(pixel, button);
        else game.Player.Drag(pixel, Anywhere(), whim.NextDouble(), button);
        return $"Uses the button {button} at {pixel}.";
    }

    private string Drag()
    {
        var (from, to) = (Aim(), whim.Next(3) == 0 ? Aim() : Anywhere());
        game.Player.Drag(from, to, whim.NextDouble());
        return $"Drags from {from} to {to}.";
    }

    private string Hold()
    {
        var pixel = Aim();
        game.Player.Point(pixel);
        game.Player.Hold(pixel, 0.8);
        return $"Holds {pixel}.";
    }

    private string Carry()
    {
        var (from, to) = (Aim(), Anywhere());
        game.Player.Point(from);
        game.Player.Down(from);
        // Held still for a while before it moves, which sets this apart from Drag.
        Pause(0.8);
        game.Player.Point((from + to) / 2);
        game.Player.Point(to);
        game.Player.Up(to);
        return $"Carries from {from} to {to}.";
    }

    /// <summary>The other hand is at the keys or the window meanwhile.</summary>
    private string FumbleWhileHolding()
    {
        var (from, to) = (Aim(), Anywhere());
        game.Player.Point(from);
        game.Player.Down(from);
        game.Player.Point((from + to) / 2);
        // Runs a whole other deed between press and release. The end of the drag was chosen
        // before, so after a Resize it may lie outside the window.
        var meanwhile = whim.Next(5) switch { 0 => Resize(), 1 => LookAway(), 2 => PressKey(), 3 => Turn(), _ => PressEscape() };
        game.Player.Point(to);
        game.Player.Up(to);
        return $"Drags from {from} to {to}, and meanwhile: {meanwhile}";
    }

    private string ClickTwice()
    {
        if (Pick(Controls()) is not var (control, pixel)) return ClickAnywhere();
        var name = PathOf(control);
        game.Player.Click(pixel);
        // Presses the same pixel again, whatever the first click has put there.
        game.Player.Hold(pixel, 0);
        return $"Clicks twice on {name}.";
    }

    private string Turn()
    {
        // From -5 to 5, as the upper bound is excluded. 0 is possible.
        var (pixel, steps) = (Anywhere(), whim.Next(-5, 6));
        game.Player.Turn(pixel, steps);
        return $"Turns the wheel by {steps} at {pixel}.";
    }

    private string PressKey()
    {
        var (key, modifiers) = (Keys[whim.Next(Keys.Length)], whim.Next(4) == 0 ? (Modifiers)whim.Next(8) : Modifiers.None);
        game.Player.Press(key, modifiers);
        return $"Presses {modifiers} {key}.";
    }

    private string Type()
    {
        var text = Words[whim.Next(Words.Length)];
        // If no text field can be reached, he types all the same, into whatever listens.
        if (Pick(Controls().OfType<TextField>()) is var (_, pixel)) game.Player.Click(pixel);
        game.Player.Type(text);
        return $"Types \"{text}\".";
    }

    private string Pinch()
    {
        game.Player.Touch(whim.NextDouble(), (Anywhere(), Anywhere()), (Anywhere(), Anywhere()));
        return "Uses two fingers.";
    }

    private string Wait()
    {
        var seconds = whim.Next(1, 20);
        Pause(seconds);
        return $"Waits for {seconds} s.";
    }

    private string Resize()
    {
        // One time in three it goes back to 1280 by 720, so that odd sizes don't last for the
        // whole run.
        var (width, height) = whim.Next(3) == 0 ? (1280, 720) : (whim.Next(640, 1920), whim.Next(360, 1080));
        game.Host.Window.Resize(width, height);
        Pause(0);
        return $"Makes the window {width} by {height}.";
    }

    private string LookAway()
    {
        game.Player.LookAway(minimise: whim.Next(2) == 0);
        var seconds = whim.Next(1, 60);
        Pause(seconds);
        game.Player.ComeBack();
        return $"Looks at something else for {seconds} s.";
    }

    /// <summary>
    /// More than a third of the aims end up anywhere, since the first two cases fall back to it
    /// when nothing can be reached.
    /// </summary>
    private Vector2 Aim() => whim.Next(3) switch
    {
        0 => Pick(Controls())?.Pixel ?? Anywhere(),
        1 => PickThing()?.Pixel ?? Anywhere(),
        _ => Anywhere(),
    };

    private Vector2 Anywhere() => new(whim.Next(game.Host.Window.Width), whim.Next(game.Host.Window.Height));

    /// <summary>Everything on the screen that can be clicked, dragged or written in.</summary>
    private IEnumerable<Element> Controls() =>
        game.Host.World.FindAll<Element>().Where(static element => element.Usable && element.Object.Find<IPointerTarget>() is not null);

    /// <summary>One that he can reach. Of many alike, such as the cards of a list, he takes one as often as the button beside them.</summary>
    private (Element Control, Vector2 Pixel)? Pick(IEnumerable<Element> controls)
    {
        // Draws three times from each sort, possibly the same control again, so at most 90 are
        // looked at. Null therefore means that none of these could be reached, not that there is
        // none.
        foreach (var sort in Curiously(controls.GroupBy(PathOf)).Take(30))
            foreach (var control in whim.GetItems(sort.ToArray(), 3))
                if (game.SpotOn(control) is { } pixel) return (control, pixel);
        return null;
    }

    /// <summary>Any thing of the park within reach. He sees a single bin as often as a hundred daisies.</summary>
    private (GameEntity Thing, Vector2 Pixel)? PickThing()
    {
        foreach (var sort in Curiously(game.ThingsToClick.GroupBy(TestGame.TemplateOf)).Take(30))
            foreach (var thing in whim.GetItems(sort.ToArray(), 3))
                if (game.SpotOn(thing) is { } pixel) return (thing, pixel);
        return null;
    }

    /// <summary>Every other time he tries first what he has tried least often.</summary>
    private IEnumerable<IGrouping<string, T>> Curiously<T>(IEnumerable<IGrouping<string, T>> sorts)
    {
        var order = sorts.ToArray();
        whim.Shuffle(order);
        // Sorting keeps the shuffled order among equals. With counts of 3, 0 and 0, the two
        // untried sorts come first, in random order, and the other one last.
        if (whim.Next(2) == 0) order = [.. order.OrderBy(sort => tried.GetValueOrDefault(sort.Key))];
        foreach (var sort in order)
        {
            // Runs only when the caller asks for the next sort, so those behind the one that he
            // settles on aren't counted. A sort counts even if nothing in it can be reached.
            tried[sort.Key] = tried.GetValueOrDefault(sort.Key) + 1;
            yield return sort;
        }
    }

    private static string PathOf(Element element)
    {
        var names = new Stack<string>();
        // Climbs from the element to its parents, five names at most. The stack turns them round,
        // so the outermost comes first. Elements with equal names all the way share a path and
        // thus count as one sort.
        for (var at = element.Object; at is not null && names.Count < 5; at = at.Parent) names.Push(at.Name);
        return string.Join('/', names);
    }
}
