using Halvorn.Engine.Modelling;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rules.Avatars;

namespace Halvorn.Fennic.Features.Avatars;

/// <summary>A product that the player's figure can wear.</summary>
public interface IEquipmentTemplate : IProductTemplateExtension
{
    EquipmentType Type { get; }

    /// <summary>Pieces of a group differ only in their colours.</summary>
    string GroupId { get; set; }

    Paint BaseColor { get; }
    Paint ShadowColor { get; }
}
