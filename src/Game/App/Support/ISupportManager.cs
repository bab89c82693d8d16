using Halvorn.Core.Application;

namespace Halvorn.Fennic.Economy.Received;

/// <summary>Hands the player the gifts of the support.</summary>
public interface ISupportManager : IInitializable;
