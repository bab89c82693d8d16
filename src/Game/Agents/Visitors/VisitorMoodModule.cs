using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Shows for a moment what has pleased or upset a visitor. Nothing keeps a mood beyond that.</summary>
public sealed class VisitorMoodModule(PinModule pinModule, IMessageBus messageBus) : IGameEntityModule, IPinActionHandler
{
    /// <summary>Of a hundred happy moments, so many get a pin. Every unhappy one does.</summary>
    private const int HappyShown = 51;

    private readonly PinConfig moodPin = new("", PinBaseType.MoodPin, lifeTime: 3) { RemoveOnClick = false, IsBurstPin = false, Depth = 2 };

    public GameEntity Owner { get; set; } = null!;

    public void ChangeMood(MoodType newValue, MoodReason reason)
    {
        var happy = newValue == MoodType.Happy;
        var visualized = ShowMoodPin(reason, newValue, increased: happy);
        if (happy) Owner.GetModule<AgentModule>()?.AddBehaviourJob(GestureJob.Of("default_happy"));
        foreach (var listener in Owner.GetModules<IMoodChangedListener>()) listener.MoodChanged(newValue, visualized);
    }

    /// <returns>It was a moment for a pin, even if the player wants to see none.</returns>
    public bool ShowMoodPin(MoodReason reason, MoodType type, bool increased)
    {
        if (increased && Dice.Shared.Next(100) >= HappyShown) return false;
        moodPin.Data = MoodPinData.Of(increased, reason, type);
        if (ServiceLocator.GetService<ISettingsManager>().Settings.HideVisitorBubbles) return true;
        pinModule.UpdatePin(moodPin);
        ServiceLocator.GetService<VisitorVoices>().Utter(type, pinModule.GetPinPosition());
        return true;
    }

    public void CommitPinAction(PinConfig config)
    {
        if (config != moodPin || config.Data is not MoodPinData mood) return;
        var text = Loca.Get($"popup_mood_{mood.Type}_{mood.Reason}_text".ToLowerInvariant());
        messageBus.Show(new ShowTextMessage(this, text, Loca.Get("popup_mood_general_title"), mood.ReasonIcon));
    }
}
