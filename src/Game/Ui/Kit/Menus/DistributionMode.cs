namespace Halvorn.Fennic.Ui.Kit.Menus;

/// <summary>How the members of an arc share it.</summary>
public enum DistributionMode
{
    /// <summary>The first and the last one stand at its ends.</summary>
    Default = 0,

    /// <summary>Each stands in the middle of its share.</summary>
    EvenOffset = 1,
}
