using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>
/// A guest of the player's, in whichever park he is. He has an entity only while he walks about on the screen; there he looks around, and
/// offers his gifts.
/// </summary>
public class NPCDataProvider(GameEntity? owner, VONPCTemplate template, NPCData data)
    : ParkObjectDataProvider<VONPCTemplate, NPCData>(owner!, template, data, GameEntityTypeZaz.NPC), ISimulationListener, IPinActionHandler,
        IContextMenuButtonProvider, IContextMenuProvider, IPopularityGranter
{
    private const int MinIdleTime = 5, MaxIdleTime = 10;

    private readonly PinConfig giftPin =
        new("gift", PinBaseType.CollectGiftPin) { IconName = Icons.NPC_GIFT, PinEffectColor = PinEffectColor.Green };

    private int ticksUntilIdle = Dice.Shared.Next(MinIdleTime, MaxIdleTime), idles;

    public virtual int Popularity => Template.Popularity;

    /// <summary>The player can take his gift now. All that has to do with gifts asks this.</summary>
    public bool HasGift => !Template.SpecialNPC && Data.RewardCooldown?.GetRemainingSeconds() < 1;

    /// <summary>The name that the player has given him, or else his own.</summary>
    public string ShownName => string.IsNullOrEmpty(Data.Name) ? Product?.Translation ?? "" : Data.Name;

    /// <summary>A few words about him.</summary>
    public string SubName => Loca.Get($"{TemplateName}_subname");

    /// <summary>What he is in the warehouse.</summary>
    public IProductTemplate? Product =>
        ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(TemplateName, Data.VariantId)?.ProductTemplate;

    /// <summary>Of the park that he belongs to.</summary>
    public ParkType ParkType => ServiceLocator.GetService<IAllParksManager>().GetParkTypeById(Data.ParkTemplateId);

    public override string ResourcePackName => "npcVariants";

    /// <summary>The trader answers a click herself.</summary>
    public virtual bool AvoidContextMenuWhenHandled => Owner.HasModule<IEntityClickedModule>();

    public virtual Type ContextMenu => typeof(NPCContextMenu);

    public override string CreateAction => "placeNpcInPark";
    protected override string UpdateAction => "updateNpc";
    protected override string DefaultRemovalAction => "removeNpc";

    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();
    private AgentModule? Agent => Owner?.GetModule<AgentModule>();

    /// <summary>Looks around now and then, and shows his gift.</summary>
    public virtual void UpdateSimulation()
    {
        UpdateRewardCooldown();
        if (Template.SpecialNPC || Agent is not { } agent || agent.ContainsJob<SpecialAnimationJob>() || agent.ContainsJob<WaitForSecondsJob>())
            return;
        if (--ticksUntilIdle > 0) return;
        ticksUntilIdle = Dice.Shared.Next(MinIdleTime, MaxIdleTime);
        agent.CancelCurrentJob();
        agent.AddBehaviourJobAtFirstPosition(
            new SpecialAnimationJob(++idles % 2 == 1 ? "default_idleVar01" : "default_idle", crossFade: true));
    }

    public virtual void AdvanceSimulation(ParkState state) { }

    public void UpdateRewardCooldown() => Owner?.GetModule<PinModule>()?.SetPin(giftPin, HasGift);

    public virtual void CommitPinAction(PinConfig config)
    {
        if (config == giftPin) CollectGift();
    }

    /// <summary>Takes his gift here in the park, if he has one.</summary>
    public void CollectGift()
    {
        if (!HasGift) return;
        Agent?.ClearJobs();
        Agent?.AddBehaviourJob(new ChangeVisualStateJob(AgentModule.STATE_DEFAULT));
        Agent?.AddBehaviourJob(new SpecialAnimationJob(
            "default_special", immediately: true, lookAtTarget: AttentionModule.Onlooker is { } camera ? camera.Eye with { Y = 0 } : null));
        PlayEffects();
        new GrantNPCRewardCommand(this, collectedInGame: true).Execute();
    }

    /// <summary>He has given a gift, and the next one takes him longer.</summary>
    internal void CountGift(object sender)
    {
        Data.RewardAmount++;
        Data.RewardCooldown = new(EpochTime.NOW().ToLong() + Template.Times.WaitAfter(Data.RewardAmount));
        UpdateRewardCooldown();
        Bus.Publish(new NPCChangedMessage(sender, this));
    }

    public void PlayEffects()
    {
        if (Owner is null) return;
        Bus.Publish(new EffectMessage(this, new ParticleVisualEffect(Position, default, "GuestsGetGiftEffect")));
        Sounds.PlaySound(Sounds.COLLECT_NPC_GIFT);
    }

    /// <summary>Where he stands in the park on the screen.</summary>
    public Vector3 Position => Owner?.Renderer is MeshRenderModule { TemplateInstance: { } figure }
        ? figure.Transform.Position : Owner?.Spatial.CenterCell.CenterWorldPos() ?? default;

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (Template.SpecialNPC) yield break;
        yield return new()
        {
            Icon = Icons.ICON_BACK_TO_INVENTORY, ToolTip = Loca.Get("remove_npc"), ClickDelegate = _ => CommitEntityRemoval(false),
        };
        if (Product?.GetExtensionData<IShopItem>() is not null) yield return SellButton;
        if (Data.RewardCooldown is not { } ready) yield break;
        yield return new()
        {
            Icon = Icons.NPC_GIFT_MENU, ToolTip = Loca.Get("collect_npc"), Priority = (float)ContextMenuButtonPriority.Lowest,
            Enabled = HasGift, UpdateEnabled = true, RemainingSecondsNoneNegative = true,
            RemainingSeconds = HasGift ? -1 : ready.GetRemainingSeconds(),
            MaxAmount = HasGift ? 0 : Template.Times.WaitAfter(Data.RewardAmount),
            ClickDelegate = _ => CollectGift(),
        };
    }

    /// <summary>Sends him to the lounge, or from there into the park that he belongs to.</summary>
    public void ToggleLounge() => Change(() => Data.InLounge = !Data.InLounge);

    /// <summary>Sends him to another park.</summary>
    public void SwitchPark(string parkTemplateId) => Change(() => Data.ParkTemplateId = parkTemplateId);

    /// <param name="name">None for his own.</param>
    public void Rename(string? name)
    {
        Data.Name = name;
        CommitUpdate();
    }

    public override void CommitUpdate()
    {
        if (Template.SpecialNPC) return;
        UpdatePosition();
        CreateUpdateCommand().Execute();
    }

    /// <summary>The gift that he holds stays with the player.</summary>
    public override void CommitEntityRemoval(bool duplicateRemoval)
    {
        if (!duplicateRemoval && HasGift) new GrantNPCRewardCommand(this, collectedInGame: true).Execute();
        new RemoveNPCCommand(RemovalAction, this).Execute();
    }

    /// <summary>Who has no name and has given nothing is like any other of his sort.</summary>
    public override IUserProductInfo? GetUserProductInfo() =>
        string.IsNullOrEmpty(Data.Name) && Data.Level <= 1 && Data.RewardAmount < 1 ? null
            : new NPCUserProductInfo { Name = Data.Name, Level = Data.Level, RewardAmount = Data.RewardAmount };

    /// <summary>Lets him walk about in the park on the screen, if that is where he belongs, and nowhere else.</summary>
    public void ToggleInPark()
    {
        var isHere = !Data.InLounge && ServiceLocator.GetService<INPCManager>().IsInCurrentPark(Data.ParkTemplateId);
        if (isHere == (Owner is not null)) return;
        if (isHere) Bus.Publish(new NPCSpawnMessage(this, Data));
        else
        {
            Bus.Publish(new EntityRemovingMessage(this, Owner!, recalcPopularity: true));
            Owner!.EntityManager.RemoveEntity(Owner);
        }
    }

    protected override UpdateEntityCommand CreateUpdateCommand() => new UpdateNpcCommand(UpdateAction, this);

    private void Change(Action change)
    {
        change();
        ToggleInPark();
        CommitUpdate();
    }
}
