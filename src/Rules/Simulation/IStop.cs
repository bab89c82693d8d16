namespace Halvorn.Fennic.Rules.Simulation;

/// <summary>Something in the park that staff or visitors come to, one after the other, while the player is away.</summary>
public interface IStop
{
    string Id { get; }
}
