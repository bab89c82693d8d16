namespace Halvorn.Core.DataBinding;

/// <summary>What stands behind a window or a part of one.</summary>
public interface IViewModel;
