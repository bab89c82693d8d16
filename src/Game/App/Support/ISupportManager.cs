using Halvorn.Core.Application;

namespace Halvorn.Fennic.App.Support;

/// <summary>Hands the player the gifts of the support.</summary>
public interface ISupportManager : IInitializable;
