namespace Halvorn.Fennic.Features.Buildings.Houses;

/// <summary>Marks a building that has a park inside.</summary>
public interface ISpecialParkTypeModule;
