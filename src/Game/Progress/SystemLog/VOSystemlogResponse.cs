namespace Halvorn.Fennic.Progress.SystemLog;

/// <summary>One page of the player's log, newest first.</summary>
public sealed class VOSystemlogResponse : List<VOSystemlogEntry>;
