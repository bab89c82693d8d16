using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>The base of the conditions that tasks are made of. Most only have to name their icons.</summary>
public abstract partial class VOTaskCondition : VOCondition, ITaskCondition
{
    private const int QuietSeconds = 5;

    private EpochTime? nextFadingText;

    [JsonIgnore]
    public virtual bool ShowFadingText
    {
        get
        {
            if (nextFadingText?.isPast() == false) return false;
            if (StepsComeFast) nextFadingText = EpochTime.FromDelta(QuietSeconds);
            return true;
        }
    }

    protected virtual string? IconName => null;

    protected virtual string? AdditionalIconName => null;

    /// <summary>The id of the park in which it has to be done, if it matters.</summary>
    protected virtual string? Region => null;

    /// <summary>One sweep makes many steps, of which only one every few seconds is told.</summary>
    protected virtual bool StepsComeFast => false;

    public virtual Sprite? GetIcon() => IconUtils.GetIcon(IconName);

    public virtual string GetIconName() => IconName ?? GetIcon()?.Name ?? "";

    public virtual Sprite? GetAdditionalIcon() => IconUtils.GetIcon(AdditionalIconName);

    public virtual Sprite? GetRegionIcon() => Given(Region) ? IconUtils.GetIcon($"icon_{Region}_small") : null;

    public virtual string? GetTooltip() => null;

    public virtual void OnClick() { }

    public virtual string? GetAdditionalIconText() => null;

    protected static string? CategoryIcon(Enum? kind) => kind is null ? null : Key("icon_category", kind);

    protected static string? ExpertIcon(Enum? kind) => kind is null ? null : Key("icon_achievement", kind, "expert");

    /// <summary>What is bought to place such a thing.</summary>
    protected static IProductTemplate? ProductOf(string? objectId) =>
        Given(objectId) ? ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(objectId)?.ProductTemplate : null;

    protected static IProductTemplate? FindProduct(string? productId) =>
        Given(productId) ? ServiceLocator.GetService<IProductManager>().FindTemplate(productId) : null;

    protected static string NameOf(IProductTemplate? product) => product is null ? "?" : ProductUtils.GetTranslation(product);

    protected static string? PictureOf(IProductTemplate? product) => product is null ? null : ProductUtils.GetProductImageName(product);
}
