/*
 * Keeps the options of all menus in one list, in the order of adding, and shows those whose Group
 * equals CurrentGroup. currentIndex is a place in the whole list, not among the shown options.
 * Update moves it by keys and activates the option there; PrintContent writes the shown options
 * and marks that one.
 */
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;

namespace Halvorn.Fennic.Debug.Overlay;

/// <summary>The menu of a page, with menus inside it. Keys walk through it.</summary>
public sealed class OptionsCollection
{
    private readonly List<DebugOption> options = [];
    private int currentIndex;

    /// <summary>The menu that is shown; none is the first one.</summary>
    public string? CurrentGroup { get; private set; }

    public void AddHeader(string text, string? group = null) => options.Add(new DebugOption(text, group));

    /// <param name="on">What it switches is on.</param>
    public void AddOption(string text, Action action, string? group = null, bool on = false) =>
        options.Add(new SelectableDebugOption(text, action, group, on));

    /// <summary>Leads from one menu to another.</summary>
    public void AddGroupOption(string text, string? fromGroup, string? toGroup) =>
        AddOption(text, () => (CurrentGroup, currentIndex) = (toGroup, 0), fromGroup);

    public void AddFilter(string text, string? group = null) => options.Add(new FilterDebugOption(text, group));

    public void Clear()
    {
        // CurrentGroup is kept, so a page that rebuilds its options stays in the menu that was
        // open.
        options.Clear();
        currentIndex = 0;
    }

    public void Update()
    {
        var input = World.Current.System<InputState>();
        // FindIndex takes a start up to Count, but none beyond. With an empty list, Min makes the
        // start 0 instead of 1; nothing is found, and the index stays.
        if (input.Pressed(DebugKeys.Down) && options.FindIndex(Math.Min(currentIndex + 1, options.Count), IsShown) is >= 0 and var next)
            currentIndex = next;
        if (input.Pressed(DebugKeys.Up) && currentIndex > 0 && options.FindLastIndex(currentIndex - 1, IsShown) is >= 0 and var last)
            currentIndex = last;
        if (!input.Pressed(DebugKeys.Activate) || currentIndex >= options.Count) return;
        var before = CurrentGroup;
        options[currentIndex].Activate();
        // A group option has set the index to 0, which may be an option of another menu. The first
        // shown one is taken instead, or 0 if the new menu has none.
        if (CurrentGroup != before) currentIndex = Math.Max(0, options.FindIndex(IsShown));
    }

    public void PrintContent(Sketch sketch)
    {
        var filter = "";
        // An option may lead to another menu, or rebuild this one.
        foreach (var (index, option) in options.Where(IsShown).Select(option => (options.IndexOf(option), option)).ToArray())
        {
            if (option is not FilterDebugOption && !option.Text.Contains(filter, StringComparison.Ordinal)) continue;
            option.Print(sketch, index == currentIndex);
            // Replaces the text for the options that follow, so a filter reaches only as far as
            // the next filter field.
            if (option is FilterDebugOption { Filter: var typed }) filter = typed;
        }
    }

    private bool IsShown(DebugOption option) => option.Group == CurrentGroup;
}
