using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>What is stored of a thing that has to be built.</summary>
public interface IConstructionData
{
    /// <summary>When it will be built; none once the player has opened it.</summary>
    EpochTime? CompletionTime { get; set; }
}
