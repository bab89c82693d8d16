/*
 * Starts the drag of the sponge as soon as the panel is shown, and from then on follows the
 * session's Served list. Progress, experience and the animals the panel stands for are read from
 * that list, with the base class's animals used until the first wash.
 */
using System.Numerics;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Rehab.Washing;

/// <summary>Puts a sponge into the player's hand, and counts the patients that he washes with it in one go.</summary>
public class AnimalCareWidget : AnimalWidget
{
    public override NeedType NeedType => NeedType.Care_Rehab;

    protected override IEnumerable<AnimalDataProvider> Animals => Washed.Count > 0 ? Washed : base.Animals;
    /// <summary>
    /// After the first wash the panel stays wanted, whatever the base class says.
    /// </summary>
    protected override bool IsWanted => Washed.Count > 0 || base.IsWanted;

    /// <summary>Its neighbours stay in sight.</summary>
    protected override float LeastZoom => 0.65f;

    /// <summary>
    /// Empty while there is no session, so the members that read it need no check of their own.
    /// </summary>
    private IReadOnlyList<AnimalDataProvider> Washed => Session?.Served ?? [];

    public override int GetProgress() => Washed.Count;

    protected override void OnToggleUI(ToggleAnimalNeedUIMessage message)
    {
        if (!message.Visible && Washed.Count > 0) PlayXpEffects();
        base.OnToggleUI(message);
    }

    protected override void OnShown()
    {
        base.OnShown();
        Progress.Object.ActiveSelf = false;
        var sponge = IconUtils.GetIcon(VOAnimalNeed.GetIcon(NeedType));
        // AnimalCareModule knows the sponge by this widget as the dragged object. Session and
        // Animal must both be set by now.
        Services.GetService<DragDropManager>().DoDragDrop(
            this, sponge, new CareAnimalControl(Session!, Animal!), DragCursorType.CleanEnclosure);
        ShowHint("hint_care_selection");
    }

    protected override void CountOpening() { }

    protected override void SetProgress() => ProgressText?.Content = $"x{Washed.Count}";

    protected override int SetXp()
    {
        // The label gets the sum, the caller only the latest patient's gain: after gains of 5 and
        // 7 it shows 12 and returns 7, which ProgressNeed collects. Before the first wash the
        // label shows 0 and Animal's gain is returned.
        XpLabel.SetSingleAmount(Washed.Sum(GetXpGain));
        return GetXpGain(Washed.Count > 0 ? Washed[^1] : Animal);
    }

    /// <summary>There is no bar to fill: the player says when he is done.</summary>
    protected override void ProgressNeed(Vector3 worldPosition, AnimalDataProvider? animal)
    {
        Instruction.Content = Loca.Get("need_panel_care_rehab_done");
        ButtonFastForward.Object.ActiveSelf = false;
        SetProgress();
        Collect(worldPosition, SetXp(), mayFinish: false);
    }
}
