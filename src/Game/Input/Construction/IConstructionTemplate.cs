namespace Halvorn.Fennic.Input.Construction;

/// <summary>A sort of thing that has to be built before it can be used.</summary>
public interface IConstructionTemplate
{
    /// <summary>In seconds.</summary>
    int ConstructionTime { get; }
}
