using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>The base of all discounts. Each says what it is called, how it looks and where it can be used.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class VOEventDiscount : IEventDiscount
{
    [JsonProperty("percent")] public int DiscountPercent { get; set; }
    [JsonProperty] public string Type => GetType().Name;

    public Discount Modifier => new(Kind, DiscountPercent, Subject);

    /// <summary>What it makes cheaper.</summary>
    protected abstract DiscountKind Kind { get; }

    /// <summary>The one type that it is for; none for all.</summary>
    protected virtual string? Subject => null;

    protected abstract string IconName { get; }

    protected static IEnumerable<GameEntity> OwnThings(GameEntityType type) =>
        ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(type);

    protected static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    public virtual IBasePrice GetDiscountedPrice(IBasePrice price) => price.Clone(DiscountPercent);

    public virtual Sprite? GetIcon() => IconUtils.GetIcon(IconName);

    public abstract string GetDescription();

    public abstract void HandleClickAction();

    protected string Say(string key, params string[] tokens) => Loca.Get(key, [.. tokens, "discount", $"{100 - DiscountPercent}"]);

    /// <summary>Does nothing in a version of the game that hasn't got that window.</summary>
    protected void OpenWindow(string name, WindowMode mode)
    {
        if (KnownClasses<BaseWindow>.Find(name) is { } window) Bus.Publish(new Navigate(this, window, mode: mode));
    }

    /// <summary>Leads to the first thing whose next upgrade can be bought.</summary>
    protected void GoToUpgrade(IEnumerable<GameEntity> things)
    {
        if (things.FirstOrDefault(static thing => thing.GetModule<UpgradeModule>()?.NextUpgradeAllowed() == true) is { } found)
            GoTo(found.Spatial.Cell);
    }

    protected void GoTo(Core.Cells.Cell cell)
    {
        Bus.Publish(new HideAllWindowsMessage(this));
        Bus.Publish(new FocusMessage(cell, this));
    }
}
