namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>A kind of park object, as far as parks that the server lays out itself need it.</summary>
internal interface IObjectKind
{
    IObjectTemplate? Find(string template);

    /// <summary>Puts a new one into a park, without a player who does it.</summary>
    void Place(Player player, Park park, string template, int cellX, int cellY, int rotation);
}
