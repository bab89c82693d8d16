/*
 * Carries the template name, type and optional variant id that UIGameEntityRenderer hands over, so
 * that an entity outside any park can answer for them through its modules; they stay fixed after
 * construction.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Fennic.Rendering.Entities;

namespace Halvorn.Fennic.Ui.Kit.Entities;

/// <summary>Tells what an entity is that only a window shows.</summary>
public sealed class TemplateNameProviderStubModule(GameEntityType type, string templateIdentifier, string? variantId)
    : IGameEntityModule, ITemplateNameProviderModule, ISkinVariantNameProvider
{
    public GameEntity Owner { get; set; } = null!;
    public string TemplateName => templateIdentifier;
    public GameEntityType GameEntityType => type;
    public string? VariantId => variantId;
    public string ResourcePackName => "animalVariants";
}
