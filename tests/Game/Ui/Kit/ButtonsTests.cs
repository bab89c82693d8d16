/*
 * Checks the kit's buttons one by one: the order of events and sounds in a click, the page behind
 * a tab, the label of a level lock and the text of a progress button. The tests share no state, as
 * xUnit makes a new instance, and so a new GameScreen, for each.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Buttons;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class ButtonsTests : IDisposable
{
    private readonly GameScreen screen = new();

    [Fact]
    public void Button_tells_of_the_press_and_of_clicks_in_vain()
    {
        var button = screen.Add(new Button { Label = "Feed" });
        List<string> told = [];
        // Sounds go into the same list as the events, so their order among each other is checked
        // too.
        screen.Stage.SoundWanted += told.Add;
        button.Pressed += () => told.Add("pressed");
        button.Clicked += () => told.Add("clicked");
        button.ClickedInVain += () => told.Add("in vain");
        screen.Wait();
        screen.Click(button);
        button.Interactable = false;
        // Switched off, the button gives another sound and ClickedInVain, with neither Pressed nor
        // Clicked.
        screen.Click(button);
        Assert.Equal(["pressed", "button", "clicked", "evil_laugh", "in vain"], told);
    }

    [Fact]
    public void Tab_shows_its_page_while_it_is_on()
    {
        var row = screen.Add(new Row());
        row.Object.Add<SwitchGroup>();
        var pages = new[] { screen.Add(new Column()), screen.Add(new Column()) };
        var tabs = pages.Select((page, i) => row.Object.Create("Tab").Add(new Tab { On = i == 0, Shows = page.Object })).ToArray();
        Assert.Equal([true, false], pages.Select(page => page.Object.Active));
        // The first tab is not switched off by hand: the group on the row does that, and its page
        // goes with it.
        tabs[1].On = true;
        Assert.Equal([false, true], pages.Select(page => page.Object.Active));
    }

    [Theory]
    [InlineData(LevelLockState.Locked, "level_lock_level")]
    [InlineData(LevelLockState.Unlockable, "level_lock_level  <icon=coin> 30")]
    [InlineData(LevelLockState.Unlocked, "<icon=coin> 30")]
    public void Lock_names_the_price_once_it_can_be_paid(LevelLockState state, string shown)
    {
        var level = screen.Add(new LevelLockComponent());
        level.Refresh(12, state, new VOPrice { Amount = 30 });
        Assert.Equal(shown, level.Label);
    }

    [Fact]
    public void Progress_keeps_its_maximum_when_there_is_no_new_one()
    {
        var button = screen.Add(new ProgressButton());
        button.UpdateProgress(2, 10, showAsPercentage: false);
        // A maximum of -1 leaves the 10 in place, so 5 of 10 reads 50%.
        button.UpdateProgress(5, -1, showAsPercentage: true);
        Assert.Equal("50%", button.Object.FindBelow<ProgressBar>()!.ProgressLabel);
    }

    public void Dispose() => screen.Dispose();
}
