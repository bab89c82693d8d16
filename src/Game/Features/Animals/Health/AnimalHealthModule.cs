using System.Collections;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Animals.Health;

/// <summary>Lets a patient of the Animal Hospital get better with each need that is met, and tells the player when it is well.</summary>
public class AnimalHealthModule : IGameEntityModule, IContextMenuButtonProvider, IDisposable
{
    public const string MAX_HEALTH_CONSTANT_KEY = Healing.TargetKey;

    private readonly Healing healing = new(Const.Number);
    private readonly AnimalDataProvider animal;
    private readonly IMessageBus bus;

    /// <summary>The player has just paid for its health, and hears of it at once.</summary>
    private bool paidFor;

    /// <summary>One that is well and still here asks again what is to become of it.</summary>
    public AnimalHealthModule(AnimalDataProvider animal, IMessageBus bus)
    {
        (this.animal, this.bus) = (animal, bus);
        animal.Data.IsHealed |= healing.IsWell(animal.Data.Health);
        if (animal.Data.IsHealed) OfferToLeave();
    }

    public virtual GameEntity Owner { get; set; } = null!;

    private static AnimalQueue<AnimalHealedNotification> Queue => AnimalQueue<AnimalHealedNotification>.Current;

    /// <summary>Belongs to the command that meets the need, so that the server's count never falls behind.</summary>
    public void Treat(NeedType need)
    {
        var data = animal.Data;
        if (!data.IsHealed) data.Health = healing.After(data.Health, $"{need}");
        if (data.IsHealed || healing.IsWell(data.Health)) Cure();
    }

    /// <summary>It is well from now on. The others hear of it when they are done with what has healed it.</summary>
    public void Cure()
    {
        if (!animal.Data.IsHealed) ServiceLocator.GetService<IStatistics>().Raise(Tallies.PatientCured(animal.TemplateName));
        animal.Data.IsHealed = true;
        ServiceLocator.GetService<ICoroutineStarter>().StartCoroutine(Announce());
    }

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (!animal.Data.IsHealed)
            yield return AnimalDataProvider.Button("icon_fast_forward", "popup_heal_animal_instant_title", _ => OfferToHeal());
    }

    public void Dispose() => Queue.Remove(animal);

    private IEnumerator Announce()
    {
        yield return Wait.EndOfFrame;
        if (Owner is null) yield break;
        bus.Publish(new AnimalHealedMessage(this, animal));
        var input = ServiceLocator.GetService<IInputManager>();
        if (input.GetCurrentInputMode() is IAnimalCareMode care && care.CaresFor(animal)) input.StopInputMode(InputModeStop.Commit);
        OfferToLeave();
    }

    private void OfferToLeave()
    {
        // One that is well still gets hungry, and asks again whenever somebody has seen to that.
        (var atOnce, paidFor) = (paidFor, false);
        Queue.AddAnimalToQueue(animal);
        if (atOnce || !Queue.HasPopup)
            bus.Show(new ShowPopupMessage(this, typeof(AnimalHealedNotification), null, new AnimalHealedNotificationData
            {
                AdditionalFlags = atOnce ? PopupFlag.NotDefaultInputMode : PopupFlag.Default,
            }));
    }

    private void OfferToHeal()
    {
        var request = new AnimalInstantHealedRequest(animal);
        var key = animal.Data.AdultTime?.isPast() == false ? "popup_heal_baby_animal_instant" : "popup_heal_animal_instant";
        request.ShowConfirmationPopup(
            Loca.Get($"{key}_title"), Loca.Get($"{key}_text"),
            _ => paidFor = ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(request), animal.Product?.Skin ?? "");
    }
}
