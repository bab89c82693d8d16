/*
 * Fills a gallery page with widgets that tell something and take no on or off state here: bars,
 * badges, timers, balances, tasks, pins, pictures and text. Fill makes one row per call to Show,
 * which it inherits from WidgetPage; the first argument names the row and the widgets follow from
 * left to right. The rows stand below each other in the order of the calls. The values are fixed
 * samples, so the page looks the same whenever it is opened.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using SkiaSharp;

namespace Halvorn.Gallery.Widgets;

/// <summary>All that only tells something.</summary>
public sealed class SignsPage : WidgetPage
{
    protected override void Fill()
    {
        // The bars get lower from 32 to 8, and the two lowest have no label.
        Show("Progress",
            new Bar { Value = 0.7f, Label = "Level 12", Size = new(240, 32) },
            new Bar { Value = 0.45f, Style = Theme.Tones.Orange, Label = "9 / 20", Size = new(240, 24) },
            new Bar { Value = 0.2f, Style = Theme.Tones.Red, Size = new(240, 16) },
            new Bar { Value = 0.85f, Style = Theme.Tones.Blue, Size = new(240, 8) });
        Show("Badges",
            new Badge { Label = "3" }, new Badge { Label = "!" }, new Badge { Label = "New", Style = Theme.Tones.Blue },
            new Badge { Label = "−33 %" }, new Badge { Label = "Ready", Style = Theme.Tones.Green });
        Show("Time and level",
            new Countdown { Left = "2 d 4 h" }, new Countdown { Left = "0:59", Urgent = true }, new LevelLock { Label = "Level 15" });
        Show("Loading, pager", new Spinner(), new PagerDots { Count = 5, Page = 1 });
        // Amounts are texts that are formatted already, so "24,350" and "64 / 80" go through the
        // same property.
        Show("Balance", new Balance { Amount = "24,350", Buyable = true }, new Balance { Icon = "visitor", Amount = "64 / 80" });
        Show("Player", new PlayerPlate { Level = 12, Park = "Sunny Meadows", Progress = 0.62f, Experience = "1,240 / 2,000" });
        Show("Tasks",
            new TaskCard { Icon = "food", Title = "Feed five lions", Done = 3, Wanted = 5 },
            new TaskCard { Icon = "paw", Title = "Welcome a panda", Done = 1 });
        // Progress and Left are set on the last pin alone, so the others show the marker without
        // them.
        Show("Pins",
            new PinMarker { Icon = "food", Style = Theme.Tones.Red, Free = false },
            new PinMarker { Icon = "play", Style = Theme.Tones.Blue, Free = false },
            new PinMarker { Icon = "coin", Free = false },
            new PinMarker { Icon = "hammer", Style = Theme.Tones.Orange, Free = false, Progress = 0.65f, Left = "1:24:10" });
        Show("Pictures",
            new Image { Icon = "paw", Size = new(48), Rim = SKColors.White },
            new Image { Icon = "visitor", Size = new(48), Rim = SKColors.White, OuterRim = Theme.Colours.Gold },
            new Image { Icon = "visitor", Size = new(48), Grey = true });
        // One sentence mixes bold, colour, size, icon and underline, so a mistake in one tag shows
        // next to plain words.
        Show("Text",
            new Text
            {
                Content = "Of all <b>bold</b>, <color=#DD5A38>red</color> and <size=22>large</size> words, <icon=coin> 5 are <u>fine</u>.",
            });
    }
}
