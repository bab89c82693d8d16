namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>Tells of an event that favours the breeding of all animals.</summary>
public sealed class BreedingEventWindow : BaseBreedingEventWindow;
