using System.Collections;
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.ParkTexts;
using Halvorn.Fennic.Ui.Popups;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Animals.Growth;

/// <summary>Knows whether an animal is a baby, shows it so, and asks the player when its time has come.</summary>
public class AnimalGrowthModule(AnimalDataProvider animal, IMessageBus bus, bool isForeignPark)
    : IGameEntityModule, IPopularityGranter, ISimulationListener, IContextMenuButtonProvider, IDisposable
{
    public const string BabyState = "baby";

    private bool instantGrowUpUsed;

    public virtual GameEntity Owner
    {
        get;
        set
        {
            field = value;
            if (value is not null) RefreshRenderState();
        }
    } = null!;

    public AnimalDataProvider Animal => animal;

    /// <summary>It looks and counts as one, also when it has come of age, until the player lets it grow.</summary>
    public bool IsBaby { get; set; } = animal.Data.AdultTime is not null;

    /// <summary>Seconds before the popup, in which others can join. There are none if the player has asked for it.</summary>
    public float GrowthDelay { get; set; } = 2;

    public virtual int Popularity => animal.Template.CalculatePopularity(IsBaby, animal.Data.IsBoosted, animal.Data.Level);

    /// <summary>Who leaves it without having grown comes back with the next tick.</summary>
    private static AnimalQueue<AnimalGrownNotification> Queue => AnimalQueue<AnimalGrownNotification>.Current;

    private static bool InHospital => BaseParkManager.InRehab;

    /// <summary>What the park has of it and its mates: less while they wait for something, and nothing without a way there.</summary>
    private int PopularityOfHome => animal.EnclosureEntity is { } home && PopularityOf.IsReached(home) ? PopularityOf.Thing(home) : 0;

    private bool HasComeOfAge =>
        animal.Data is { InEnclosure: true, AdultRewardGranted: false, AdultTime: { } time } && time.GetRemainingSeconds() < 1;

    public void SetRenderState(string state) => Owner.Renderer.State = state;

    public void RefreshRenderState() => SetRenderState(IsBaby ? BabyState : animal.Data.Gender.GetRenderState());

    public void ChangeToBaby()
    {
        IsBaby = true;
        RefreshRenderState();
    }

    /// <summary>The player has let it grow up: it brings its reward, once, and draws more visitors.</summary>
    public void GrowUp()
    {
        new GrowAnimalCommand(animal).Execute();
        ChangeToAdult();
    }

    /// <summary>All that follows from growing up, after the command that has told the server.</summary>
    public void ChangeToAdult()
    {
        if (!animal.Data.AdultRewardGranted) new CollectAnimalGrownRewardCommand(animal).Execute();
        StopBeingBaby();
    }

    /// <summary>It looks and counts as an adult from now on, and nobody has to be asked about that.</summary>
    public void StopBeingBaby()
    {
        var before = PopularityOfHome;
        Queue.Remove(animal);
        IsBaby = false;
        RefreshRenderState();
        bus.Publish(new EntityPopularityChangedMessage(this, before, PopularityOfHome));
    }

    /// <summary>Its time is a moment on the clock: there is nothing to catch up with.</summary>
    public virtual void AdvanceSimulation(ParkState state) { }

    public virtual void UpdateSimulation()
    {
        if (isForeignPark || !HasComeOfAge || Queue.Contains(animal)) return;
        if (Owner is not { CurrentState: GameEntityState.Default, Renderer.VisualizationLoaded: true }) return;
        Queue.AddAnimalToQueue(animal);
        if (Queue.QueuedAnimals.Count == 1) ServiceLocator.GetService<ICoroutineStarter>().StartCoroutine(OpenPopupSoon());
    }

    public void OpenGrowUpPopUp(AnimalDataProvider grown, PopupFlag flags = PopupFlag.Default) => bus.Show(new ShowPopupMessage(
        this, typeof(AnimalGrownNotification), null,
        new AnimalGrownNotificationData
        {
            Animal = grown, OnConfirm = RaiseDust, OnExtend = () => Queue.Remove(animal),
            AdditionalFlags = flags,
            ShowExtendTimeOption = !instantGrowUpUsed && IsUnlocked(UnlockableFeature.ExtendBabyTime) && !InHospital,
        }));

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (InHospital) yield break;
        if (IsUnlocked(UnlockableFeature.SellItems) && !animal.IsBreeding)
            yield return AnimalDataProvider.Button(animal.Data.Gender.GetSmallIcon(), "tt_change_animal_gender", _ => ChangeGender());
        if (IsUnlocked(UnlockableFeature.SkipBabyTime) && animal.Data.AdultTime is not null)
            yield return AnimalDataProvider.Button("icon_fast_forward", "popup_grow_up_animal_instant_title", _ => OfferToGrowUp());
    }

    public void Dispose() => Queue.Remove(animal);

    private static bool IsUnlocked(UnlockableFeature feature) => ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(feature);

    private IEnumerator OpenPopupSoon()
    {
        yield return Wait.RealSeconds(GrowthDelay);
        if (!Queue.HasPopup) OpenPopupForFirst(PopupFlag.Default);
    }

    /// <summary>Another one may have waited for longer, and this one may have left the park meanwhile.</summary>
    private static void OpenPopupForFirst(PopupFlag flags)
    {
        if (Queue.QueuedAnimals is [var first, ..]) first.Owner.GetModule<AnimalGrowthModule>()!.OpenGrowUpPopUp(first, flags);
    }

    /// <summary>Many species look the same afterwards, and the menu is closed by then.</summary>
    private void ChangeGender()
    {
        new ChangeAnimalGenderCommand(animal).Execute();
        bus.Publish(new ShowScrollingMessageMessage(
            this, animal.Data.Gender == Gender.Male ? "animal_now_male" : "animal_now_female", SKColors.White, Owner.Spatial.Cell,
            new Vector2(0, 60)));
    }

    /// <summary>One that has come of age grows for nothing, also while the player still thinks about it.</summary>
    private void OfferToGrowUp()
    {
        if (HasComeOfAge)
        {
            ShowAtOnce();
            return;
        }
        var request = new AnimalInstantGrowUpRequest(this);
        request.ShowConfirmationPopup(
            Loca.Get("popup_grow_up_animal_instant_title"), Loca.Get("popup_grow_up_animal_instant_text"),
            _ =>
            {
                if (!HasComeOfAge) instantGrowUpUsed |= ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(request);
                if (HasComeOfAge) ShowAtOnce();
            }, animal.Product?.Skin ?? "");
    }

    private void ShowAtOnce()
    {
        Queue.AddAnimalToQueue(animal);
        OpenPopupForFirst(PopupFlag.NotDefaultInputMode);
    }

    private void RaiseDust()
    {
        if (animal.Figure is { } model)
            bus.Publish(new EffectMessage(this, new ParticleVisualEffect(model.Transform.Position, Vector3.Zero, "CleanDust")));
    }
}
