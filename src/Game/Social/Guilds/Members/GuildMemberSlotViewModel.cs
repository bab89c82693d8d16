/*
 * Shows one place of the member list as occupied, free or locked, or hides it when it has no data.
 * The window sets Data and SelectedMemberId separately; both setters work out the highlight anew,
 * so their order does not matter. A click hands the slot to GuildMemberWindow.SlotSelected, which
 * decides what follows.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>A place in the list of members. A click on it tells the window.</summary>
public sealed class GuildMemberSlotViewModel : Component
{
    public GuildMemberViewModel OccupiedState = null!;
    public SceneObject EmptyState = null!, LockedState = null!;

    /// <summary>Without any, nothing is shown.</summary>
    public GuildMemberSlotData? Data
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>Who is shown in detail.</summary>
    public string? SelectedMemberId
    {
        get;
        set
        {
            field = value;
            ShowSelection();
        }
    }

    [Operation]
    public void Select()
    {
        if (Data is { } slot) Object.Call(nameof(GuildMemberWindow.SlotSelected), slot);
    }

    private void Refresh()
    {
        Object.ActiveSelf = Data is not null;
        if (Data is not { } slot) return;

        // A null member makes the occupied view hide itself, so just the other two states need
        // switching here.
        OccupiedState.Member = slot.Member;
        (EmptyState.ActiveSelf, LockedState.ActiveSelf) = (slot is { Member: null, Locked: false }, slot is { Member: null, Locked: true });
        ShowSelection();
    }

    /// <summary>
    /// Both ids must be present: a free place is not highlighted even while nobody is selected.
    /// </summary>
    private void ShowSelection() =>
        Object.Find<Card>()!.Chosen = Data?.Member is { } member && SelectedMemberId is { } selected && member.Id == selected;
}
