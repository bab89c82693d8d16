namespace Halvorn.Core.DataBinding;

/// <summary>The base of view models that are plain objects, and no part of the scene.</summary>
public abstract class ViewModel : IViewModel;
