namespace Halvorn.Fennic.Server.Features.Conditions;

/// <summary>The conditions for which the game's word is taken.</summary>
internal sealed class BelievedConditions : IFeature
{
    // What happens on the screen or on the device

    [Condition] public void GameStartCompleted() { }
    [Condition] public void WindowOpened() { }
    [Condition] public void WindowClosed() { }
    [Condition] public void PopupClosed() { }
    [Condition] public void ProfilePictureChanged() { }
    [Condition] public void NotPlacableReasonShown() { }
    [Condition] public void MissingLairUpgrade() { }
    [Condition] public void MissingPathConnection() { }
    [Condition] public void NeedPinClicked() { }
    [Condition] public void EnclosureNeedChanged() { }
    [Condition] public void NotInDialogue() { }
    [Condition] public void SpecialOffersChanged() { }

    // What the game has looked at once, and may be otherwise by the time that it tells

    [Condition] public void EnclosuresNeedExtensions() { }
    [Condition] public void ShopItemsAvailable() { }
    [Condition] public void ProductNearCompletion() { }
    [Condition] public void AchievementNearCompletion() { }
}
