namespace Halvorn.Fennic.Park.Simulation;

/// <summary>Whose needs the staff sees to: those of each animal, or those that all in an enclosure share.</summary>
public enum NeedHandleType
{
    Animal = 0,
    Enclosure = 1,
}
