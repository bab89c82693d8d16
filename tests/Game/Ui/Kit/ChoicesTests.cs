/*
 * Tests the multi-select dropdown and the toggle group by the numbers they report, which are
 * places in the option list or in the row of tabs. The dropdown is worked through clicks on its
 * open rows with Pick, or through Values and Options directly. The group is worked by switching
 * tabs and by hiding and showing objects.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Kit.Choices;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class ChoicesTests : IDisposable
{
    private static readonly OptionData[] Options = [new("All", IsLonerOption: true), new("Lions"), new("Pandas"), new("Zebras")];

    private readonly GameScreen screen = new();

    [Fact]
    public void What_excludes_others_is_chosen_alone()
    {
        var filter = screen.Add(new MultiSelectDropdown { Options = Options, Size = new(200, 48) });
        List<string> told = [];
        filter.Changed += () => told.Add(string.Join(' ', filter.Values));
        screen.Wait();
        screen.Click(filter);
        // 3 is chosen, 1 joins it in ascending order, 3 again takes it away, 0 as the loner drives
        // out 1, and 0 again leaves nothing.
        foreach (var option in new[] { 3, 1, 3, 0, 0 }) Pick(option);
        Assert.Equal(["3", "1 3", "1", "0", ""], told);
        Assert.True(filter.IsOpen);

        filter.HideAfterSelection = true;
        Pick(2);
        Assert.Equal((false, "2"), (filter.IsOpen, told[^1]));
    }

    [Fact]
    public void Choice_names_only_what_there_is()
    {
        var filter = screen.Add(new MultiSelectDropdown { SelectAllByDefault = true, Options = Options });
        Assert.Equal([0, 1, 2, 3], filter.Values);
        // Two options are left, so the choices 2 and 3 fall away.
        filter.Options = Options[..2];
        Assert.Equal([0, 1], filter.Values);
        // 5 and -1 lie outside 0 to 1 and the second 1 is a repeat, so a single 1 stays; more
        // options later do not bring SelectAllByDefault back.
        filter.Values = [5, 1, 1, -1];
        Assert.Equal([1], filter.Values);
        filter.Options = Options;
        Assert.Equal([1], filter.Values);
    }

    [Fact]
    public void Open_options_fold_away_only_when_there_are_others()
    {
        var filter = screen.Add(new MultiSelectDropdown { Options = Options });
        screen.Wait();
        screen.Click(filter);
        // A new list with equal options leaves the rows open.
        filter.Options = [.. Options];
        Assert.True(filter.IsOpen);
        filter.Options = Options[..2];
        screen.Wait();
        Assert.False(filter.IsOpen);
    }

    [Fact]
    public void Filter_that_was_hidden_while_open_opens_again()
    {
        var filter = screen.Add(new MultiSelectDropdown { Options = Options });
        screen.Wait();
        screen.Click(filter);
        filter.Object.ActiveSelf = false;
        Assert.False(filter.IsOpen);
        filter.Object.ActiveSelf = true;
        screen.Wait();
        screen.Click(filter);
        Assert.True(filter.IsOpen);
    }

    [Fact]
    public void Group_tells_what_is_on_each_time_it_comes_into_sight()
    {
        var row = screen.Add(new Row());
        // The row sleeps while it is put together, so the group first comes into sight with both
        // tabs and AutoSelection set.
        row.Object.ActiveSelf = false;
        var group = row.Object.Add(new ToggleGroupExpanded { KeepSelectionOnDeactivation = true });
        Tab[] tabs = [row.Object.Create("One").Add(new Tab { On = true }), row.Object.Create("Two").Add(new Tab())];
        group.AutoSelection = tabs[1];
        List<int> told = [];
        group.Changed += () => told.Add(Array.IndexOf(tabs, group.Chosen));
        Show();
        Assert.Equal([1], told);

        // Switching the tab tells 0 once, and coming back into sight tells it again; the kept
        // selection goes before AutoSelection.
        tabs[0].On = true;
        Show();
        Assert.Equal([1, 0, 0], told);

        void Show()
        {
            row.Object.ActiveSelf = false;
            row.Object.ActiveSelf = true;
            screen.Wait();
        }
    }

    [Fact]
    public void Tab_keeps_its_number_whichever_are_hidden()
    {
        var row = screen.Add(new Row());
        var group = row.Object.Add<ToggleGroupExpanded>();
        Tab[] tabs = [.. "abc".Select(name => row.Object.Create($"{name}").Add(new Tab()))];
        tabs[0].PayLoad = screen.World.Create("page");
        List<string> told = [];
        group.OnToggleValueChanged += (_, payload) => told.Add($"{((IChoice)group).Value} {payload.Name}");
        // With the first tab hidden the third still counts as 2, not 1; having no PayLoad set, it
        // hands out its own object.
        tabs[0].Object.ActiveSelf = false;
        tabs[2].On = true;
        tabs[0].Object.ActiveSelf = true;
        tabs[0].On = true;
        Assert.Equal(["2 c", "0 page"], told);
    }

    public void Dispose() => screen.Dispose();

    private void Pick(int option)
    {
        screen.Wait(0.5);
        // Rows are looked up anew for each pick, and option counts just the elements named Option.
        screen.Click(screen.World.Find("Options")!.FindAllBelow<Element>().Where(row => row.Object.Name == "Option").ElementAt(option));
    }
}
