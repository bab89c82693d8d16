/*
 * Publishes messages that put words above the park and checks which of them are seen, in what
 * order and for how long. Both scrolling and static messages end up as ScrollingTextBehavior
 * objects in the world, and Seen reads their labels back after the game has run for a moment. The
 * remaining tests cover places out of sight, the player's setting and the menu that lies above the
 * words.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.ParkTexts;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;
using SkiaSharp;

namespace Halvorn.Tests.Play.ParkTexts;

public sealed class ParkTextTests : PlayTest
{
    private static readonly Cell Here = Cell.GetCell(42, 34), There = Cell.GetCell(46, 34);

    [Fact]
    public void Words_rise_one_after_another_and_fade()
    {
        game.Start();
        // Three messages share one cell and have to wait for each other, while "Yes" has a cell to
        // itself and comes at once. The repeated "+15" is seen only once.
        foreach (var (words, cell) in ((string, Cell)[])[("+15", Here), ("+15", Here), ("+3", Here), ("Yes", There)])
            Bus.Publish(new ShowScrollingMessageMessage(
                this, words, SKColors.White, cell, icon: IconUtils.GetIcon("icon_currency_default")));
        game.Run(0.1);
        Assert.Equal("+15 Yes", Seen);
        game.Run(0.5);
        Assert.Equal("+15 Yes +3", Seen);
        game.Picture("park-texts");
        // The first ones are gone after three seconds.
        game.Run(2);
        Assert.Equal("+3", Seen);
        game.Run(0.5);
        Assert.Equal("", Seen);
    }

    [Fact]
    public void Five_bonuses_are_seen_at_most_and_none_if_the_player_does_without()
    {
        game.NeedNotAgree("the setting is changed and not saved", about: "HideBonusXPText");
        game.Start();
        // One more than fits: the sixth pushes out the oldest, "+1".
        for (var bonus = 1; bonus <= 6; bonus++) Bus.Publish(new ShowStaticMessageMessage(this, $"+{bonus}", SKColors.White, Here));
        game.Run(0.1);
        Assert.Equal("+2 +3 +4 +5 +6", Seen);
        game.Picture("park-bonuses");
        // Lets the five fade, so that the empty result below can only be about "+7".
        game.Run(3);
        game.Service<ISettingsManager>().Settings.HideBonusXPText = true;
        Bus.Publish(new ShowStaticMessageMessage(this, "+7", SKColors.White, Here));
        game.Run(0.1);
        Assert.Equal("", Seen);
    }

    [Fact]
    public void Words_about_a_place_out_of_sight_are_not_seen()
    {
        game.Start();
        Bus.Publish(new ShowScrollingMessageMessage(this, "Far", SKColors.White, Cell.GetCell(120, 34)));
        Bus.Publish(new ShowStaticMessageMessage(this, "Away", SKColors.White, Cell.GetCell(120, 34)));
        Bus.Publish(new ShowScrollingMessageMessage(this, "Near", SKColors.White, Here));
        game.Run(0.2);
        // Seen doesn't look at Alpha, so transparent words have to be left out here.
        var seen = game.Host.World.FindAll<ScrollingTextBehavior>().Where(static text => text.Object.Find<Element>()!.Alpha > 0);
        Assert.Equal("Near", Assert.Single(seen).Label.Content);
    }

    [Fact]
    public void Words_lie_under_the_menu_and_nobody_sees_them_while_the_park_is_all_there_is()
    {
        game.Start();
        game.Click("MenuToggleButton");
        // Its buttons swell for a moment.
        game.Run(2);
        // The point lies within the rectangle that Menu reads, so the words come up right behind
        // the buttons.
        var behind = game.Host.World.System<RenderStage>().MainCamera!.Ray(new(1172, 330)).Ground()!.Value.FromWorldToCell();
        var before = Menu();
        Bus.Publish(new ShowScrollingMessageMessage(this, "+15", SKColors.White, behind, icon: IconUtils.GetIcon("icon_currency_default")));
        game.Run(0.5);
        // Without words in the world, the unchanged pixels below would prove nothing.
        Assert.Equal("+15", Seen);
        Assert.Equal(before, Menu());

        Bus.Publish(new ChangeParkUiVisibilityMessage(this, false));
        var words = game.Host.World.Find<ScrollingTextBehavior>()!.Object;
        // The words keep existing; it is an element above them that turns transparent.
        Assert.Equal(0, words.FindAbove<HideWithParkUi>()?.Object.Find<Element>()!.Alpha);

        // Copies 160 by 340 pixels, because the picture is disposed on return.
        SKColor[] Menu()
        {
            using var picture = game.Host.Picture();
            return [.. Enumerable.Range(1092, 160).SelectMany(x => Enumerable.Range(180, 340).Select(y => picture.GetPixel(x, y)))];
        }
    }

    private IMessageBus Bus => game.Service<IMessageBus>();

    private string Seen => string.Join(' ', game.Host.World.FindAll<ScrollingTextBehavior>().Select(static text => text.Label.Content));
}
