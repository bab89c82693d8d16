namespace Halvorn.Fennic.Features.Employees;

/// <summary>A place for a team that a staff house comes with or that can be bought.</summary>
public sealed class VOEmployeeSlotTemplate
{
    /// <summary>The player's level from which it can be bought.</summary>
    public int MinLevel { get; set; }

    public bool InitiallyUnlocked { get; set; }

    public string SlotId { get; set; } = "";
}
