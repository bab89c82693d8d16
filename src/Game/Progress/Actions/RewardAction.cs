using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>An action that is shown as a reward. A derived class says only where it differs from a plain one.</summary>
public abstract class RewardAction : VOAction, IVisualizableAction
{
    public virtual FeaturedType Featured { get; set; }

    [JsonIgnore]
    public virtual ActionSortValue SortValue => ActionSortValue.Products;

    public abstract string GetIconName();

    public abstract string GetName();

    public abstract string GetAmountText();

    public virtual Sprite? GetIcon() => IconUtils.GetIcon(GetIconName());

    public virtual Sprite? GetSubIcon() => null;

    public virtual string GetAmountWithName() => $"{GetAmountText()} {GetName()}";

    public virtual string GetDescription() => "";

    public virtual ProductRarity GetRarity() => ProductRarity.Common;

    public virtual IToolTipConfig GetToolTipConfig(ActionToolTipTrigger trigger) => new ToolTipConfig(GetName(), GetDescription(), trigger);

    public virtual bool PlayExecuteEffect(Vector2 startPosition) => false;

    protected static string Digits(long amount) => StringUtils.FormatNumber(amount);

    /// <summary>Lets an icon drop and then fly to a place of the interface.</summary>
    protected bool Fly(string icon, Vector2 from, Vector2 to, int amount, string effect = "DroppedResourceEffect")
    {
        Bus.Publish(new EffectMessage(this, new CollectEffect(IconUtils.GetIcon(icon), from, to, amount, playDrop: true, effect)));
        return true;
    }
}
