namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>Where a picture belongs in an emblem. What lies behind the base goes with it.</summary>
public enum EmblemPartType
{
    Base = 0,
    Icon = 1,
    Overlay = 2,
}
