namespace Halvorn.Fennic.Park.Instances;

/// <summary>Whose park it is.</summary>
public enum InstanceType
{
    Own = 0,
    Friend = 1,

    /// <summary>Somebody who wants to join the player's guild.</summary>
    Applicant = 2,

    GuildMember = 3,
}
