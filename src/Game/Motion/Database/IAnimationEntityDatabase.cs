using Halvorn.Fennic.Rendering.Animation.Imports;

namespace Halvorn.Fennic.Motion.Database;

/// <summary>Knows the actors and animations whose descriptions come with the game.</summary>
public interface IAnimationEntityDatabase
{
    Entity? GetEntityById(long id);

    /// <summary>Reads one more description.</summary>
    void ParseXML(string xml);
}
