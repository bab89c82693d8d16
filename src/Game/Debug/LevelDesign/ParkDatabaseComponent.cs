using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Debug.LevelDesign;

/// <summary>Says which park a layout stands for, and what it takes to get it.</summary>
public sealed class ParkDatabaseComponent : Component
{
    public string Identifier { get; set; } = "";
    public ParkType Type { get; set; }
    public Currency PriceCurrency { get; set; }
    public uint PriceAmount { get; set; }
    public uint MinLevel { get; set; }
    public List<string> MainCategories { get; set; } = [];
    public UnlockableFeature Unlock { get; set; }
    public bool UnlockNeeded { get; set; }
}
