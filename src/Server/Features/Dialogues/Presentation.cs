namespace Halvorn.Fennic.Server.Features.Dialogues;

/// <summary>The actions that only steer what the player sees: they are allowed in any list, and leave nothing to store.</summary>
internal sealed class Presentation : IFeature
{
    [Action]
    public void PlayDialogue() { }

    [Action]
    public void StartCutscene() { }

    [Action]
    public void TweenCameraToBuilding() { }

    [Action]
    public void ShowTip() { }

    [Action]
    public void ShowSpecificNotification() { }

    [Action]
    public void ShowMenuButtons() { }

    [Action]
    public void HideContextMenu() { }

    [Action]
    public void TogglePopupVisibility() { }

    [Action]
    public void FocusEnclosureWithActiveNeed() { }

    [Action(nameof(ToggleParkExtensionInteraction))]
    public void ToggleParkExtensionInteraction() { }

    [Action("none")]
    public void None() { }
}
