using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>
/// The base of troughs, toys and baths. While one has charges it meets a need of its enclosure by itself and keeps the experience under a
/// pin; when it is empty, another pin asks for more.
/// </summary>
public abstract class EnclosureObjectChargeModule
    : IGameEntityModule, IEnclosureObjectChargeModule, ICharged, IEnclosureNeedHandler, ISimulationListener, IPinActionHandler,
        IEntityDragOverHandler, IContextMenuProvider, IContextMenuButtonProvider
{
    /// <summary>Its pins are small and sit right on it, so that they hide no animals.</summary>
    private const float PinScale = 0.8f, PinHeight = 0.5f;

    /// <summary>Shown while it is empty.</summary>
    public readonly PinConfig NEED_PIN;

    public readonly PinConfig XP_PIN = new("xp", PinBaseType.CollectXpPin) { IconName = Icons.XP };

    private readonly PinModule pins;
    private readonly NeedType patientNeed;
    private bool occupiedByEmployee;

    /// <param name="dataProvider">Of its entity.</param>
    /// <param name="bus">For its popups and effects.</param>
    /// <param name="need">What it meets for an enclosure.</param>
    /// <param name="patientNeed">What it meets in the Animal Hospital.</param>
    /// <param name="pins">Of its entity.</param>
    protected EnclosureObjectChargeModule(
        EnclosureObjectDataProvider dataProvider, IMessageBus bus, NeedType need, NeedType patientNeed, PinModule pins)
    {
        (DataProvider, Bus, this.patientNeed, this.pins) = (dataProvider, bus, patientNeed, pins);
        NeedType = InHospital ? patientNeed : need;
        NEED_PIN = CreateNeedPinConfig();
        (NEED_PIN.Scale, XP_PIN.Scale, pins.Height) = (PinScale, PinScale, PinHeight);
        dataProvider.OnEnclosureEntityChanged += EnclosureEntityChanged;
    }

    public virtual GameEntity Owner { get; set; } = null!;
    public EnclosureObjectDataProvider DataProvider { get; }
    public NeedType NeedType { get; }
    public string Id => DataProvider.Id;
    public GameEntity? EnclosureEntity => DataProvider.EnclosureEntity;
    public virtual int Charges => Data.Charges;
    public virtual int XpFactor => Data.XpFactor;
    public virtual int BonusXpFactor => DataProvider.Template.BonusXPFactor;
    public virtual PriceOptionType FoodType => Charging.FoodIn(this);
    public virtual EnclosureNeedHandlerPriority Priority => EnclosureNeedHandlerPriority.Low;
    public virtual bool AvoidContextMenuWhenHandled => false;
    public virtual Type ContextMenu => typeof(EnclosureObjectContextMenu);

    public virtual int Xp
    {
        get => Data.Xp;
        set
        {
            Data.Xp = value;
            RefreshPins();
        }
    }

    /// <summary>As the rules know it.</summary>
    public CareObject CareObject =>
        new(this, DataProvider.Template.Type == EnclosureObjectType.Feeding, BonusXpFactor, DataProvider.IsForPatients);

    /// <summary>Offers itself to no need: in the reckoning of an absence, that would meet it a second time.</summary>
    int ICharged.Charges
    {
        get => Charges;
        set
        {
            Data.Charges = Math.Max(0, value);
            OnChargesChanged();
        }
    }

    int ICharged.XpFactor { get => XpFactor; set => SetXpFactor(value); }
    string? ICharged.FilledFor { get => Data.ChargedAnimal; set => Data.ChargedAnimal = value; }

    protected static Charging Charging { get; } = new(Const.Number);
    protected static bool InHospital => BaseParkManager.InRehab;
    protected IMessageBus Bus { get; }
    protected VOEnclosureObject Data => DataProvider.Data;
    protected IEnumerable<AnimalDataProvider> Animals => DataProvider.Container?.GetContainedModules<AnimalDataProvider>() ?? [];

    /// <summary>It asks the player for more.</summary>
    protected internal virtual bool WantsCharges => Charges < 1;

    public virtual bool SupportsNeed(NeedType need) => need == NeedType || need == patientNeed;

    public virtual bool HandleEnclosureNeed(NeedModule need)
    {
        if (Charges < 1 || !SupportsNeed(need.NeedType) || need is not (EnclosureNeedModule or AnimalNeedModule)) return false;
        new EnclosureObjectUsedCommand(need, this, (need as AnimalNeedModule)?.Animal).Execute();
        return true;
    }

    public virtual void SetCharges(int charges)
    {
        ((ICharged)this).Charges = charges;
        OfferToWaitingNeeds();
    }

    public virtual void ReCharge()
    {
        Charging.Refill(CareObject);
        OfferToWaitingNeeds();
    }

    public virtual void ConsumeCharge() => ((ICharged)this).Charges--;

    public virtual void ValidateCharges() { }

    public virtual void SetXpFactor(int factor) => Data.XpFactor = factor;

    public virtual int GetXp(int baseXp, int altXpFactor = 0) =>
        NeedXp.ThroughObject(baseXp, altXpFactor >= 1 ? altXpFactor : XpFactor, BonusXpFactor);

    /// <summary>What has fallen due since the last tick doesn't wait for the next one.</summary>
    public void UpdateServedNeeds()
    {
        foreach (var need in ServedNeeds()) need.UpdateSimulation();
    }

    public virtual void AdvanceSimulation(ParkState state) { }

    public virtual void UpdateSimulation() => RefreshPins();

    public virtual void CommitPinAction(PinConfig config)
    {
        if (config == XP_PIN) Collect();
        else if (config == NEED_PIN && WantsCharges) OnNeedPinClicked();
    }

    public virtual void HandleDragOver(object? dragged)
    {
        if (dragged is CollectXpPin) Collect();
    }

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (!InHospital) yield break;
        yield return new()
        {
            Icon = Icons.ASSIGN_ZOOKEEPER, ToolTip = Loca.Get("assign_zookeeper"), Priority = 5, ClickDelegate = OnCallZookeeper,
            Enabled = Charges == 0 && ServiceLocator.GetService<IInstanceManager>().Own.ParkManager.ParkData?.EmployeeTeams.Count > 0,
        };
    }

    public void OnCallZookeeper(ContextMenuButton button) => RehabZookeepers.Call(Owner, keeper => keeper.SendTo(this));

    /// <summary>Nobody of the staff is on his way to it.</summary>
    public bool MayOccupy() => !occupiedByEmployee;

    public void Occupy() => occupiedByEmployee = true;

    public void DeOccupy() => occupiedByEmployee = false;

    /// <summary>Gives the player the experience that it has kept for him, if there is any.</summary>
    public void Collect()
    {
        if (Xp < 1 || EnclosureEntity is null) return;
        Sounds.PlaySound(Sounds.COLLECT_XP);
        new CollectEnclosureObjectXpCommand(DataProvider).Execute();
    }

    protected abstract PinConfig CreateNeedPinConfig();

    protected abstract void OnNeedPinClicked();

    protected virtual void EnclosureEntityChanged() { }

    protected virtual void OnChargesChanged() => RefreshPins();

    protected void ShowEffect(string name)
    {
        var foot = (Owner.Renderer as MeshRenderModule)?.TemplateInstance?.Transform.Position ?? Owner.Spatial.Cell.CenterWorldPos();
        Bus.Publish(new EffectMessage(this, new ParticleVisualEffect(foot, Vector3.Zero, name)));
    }

    private void OfferToWaitingNeeds()
    {
        foreach (var need in ServedNeeds().TakeWhile(_ => Charges > 0)) need.CheckEnclosureNeedHandler();
    }

    private List<NeedModule> ServedNeeds() =>
    [
        .. Animals.Select(static animal => animal.Owner).Prepend(EnclosureEntity).OfType<GameEntity>()
            .SelectMany(static owner => owner.GetModules<NeedModule>()).Where(need => SupportsNeed(need.NeedType)),
    ];

    /// <summary>The experience lies on top, so the other pin can only come when that has gone.</summary>
    private void RefreshPins()
    {
        if (EnclosureEntity is null) return;
        pins.SetPin(XP_PIN, Xp > 0);
        pins.SetPin(NEED_PIN, WantsCharges);
    }
}
