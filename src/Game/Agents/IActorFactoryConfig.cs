namespace Halvorn.Fennic.Agents;

/// <summary>Marks what holds the colours and materials that agents are made of.</summary>
public interface IActorFactoryConfig;
