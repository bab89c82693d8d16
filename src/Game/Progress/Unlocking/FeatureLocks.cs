using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Unlocking;

/// <summary>Tells the player what a feature waits for that isn't open to him yet.</summary>
public static class FeatureLocks
{
    public static string Title => Loca.Get("feature_button_locked_tt_title");

    public static string TextFor(UnlockableFeature feature) =>
        Loca.Get($"{feature.Key}_feature_button_locked_tt_text" is var own && Loca.Exists(own) ? own : "feature_button_locked_tt_text");

    /// <summary>For a way into a feature that doesn't begin at its own button.</summary>
    /// <param name="open">Called if it is open. Otherwise the player is told.</param>
    public static void Enter(object sender, UnlockableFeature feature, Action open)
    {
        if (ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(feature)) open();
        else ServiceLocator.GetService<IMessageBus>().Show(new ShowTextMessage(sender, TextFor(feature), Title, "lock"));
    }
}
