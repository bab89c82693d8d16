/*
 * Steps through three states with each press, shows the image for the new one and hands it to the
 * search window above. That only changes the criteria; the guilds are sorted anew when the player
 * starts the search.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Guilds.Search;

/// <summary>Sorts the guilds that were found by one of their figures: upward, downward, or no longer.</summary>
public sealed class GuildSearchSortButton : ViewModelBehavior
{
    public SceneObject AscendingImage = null!, DescendingImage = null!, OffImage = null!;

    /// <summary>
    /// Begins as Off, the enum's zero, but the images are switched only once a value is set.
    /// </summary>
    private GuildSearchButtonState SortState
    {
        get;
        set
        {
            field = value;
            AscendingImage.ActiveSelf = value is GuildSearchButtonState.Ascending;
            DescendingImage.ActiveSelf = value is GuildSearchButtonState.Descending;
            OffImage.ActiveSelf = value is GuildSearchButtonState.Off;
        }
    }

    [Operation]
    public void SetXpState() => Window.SortXpState = Next();

    [Operation]
    public void SetFreeSlotsState() => Window.SortFreeSlotsState = Next();

    /// <summary>
    /// The button has to lie somewhere beneath the search window.
    /// </summary>
    private GuildSearchWindow Window => Object.FindAbove<GuildSearchWindow>()!;

    /// <summary>
    /// Off leads to Ascending, then Descending, then Off again. The assignment also yields the new
    /// state, which the callers pass on.
    /// </summary>
    private GuildSearchButtonState Next() => SortState = SortState switch
    {
        GuildSearchButtonState.Off => GuildSearchButtonState.Ascending,
        GuildSearchButtonState.Ascending => GuildSearchButtonState.Descending,
        _ => GuildSearchButtonState.Off,
    };
}
