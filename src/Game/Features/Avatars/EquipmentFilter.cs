using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rules.Avatars;

namespace Halvorn.Fennic.Features.Avatars;

/// <summary>Says which pieces a tab of the wardrobe shows.</summary>
public sealed class EquipmentFilter : Component
{
    public EquipmentType EquipmentType { get; set; }
}
