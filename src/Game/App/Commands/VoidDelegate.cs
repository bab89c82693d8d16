namespace Halvorn.Fennic.App.Commands;

/// <summary>Hears of a batch that leaves, with the data of its commands.</summary>
public delegate void VoidDelegate(ExecutionBatch batch, List<Dictionary<string, object?>> data);
