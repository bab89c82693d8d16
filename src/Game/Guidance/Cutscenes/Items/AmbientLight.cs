namespace Halvorn.Fennic.Guidance.Cutscenes.Items;

/// <summary>The lights in which a cutscene can play.</summary>
public enum AmbientLight { Day, Night }
