namespace Marvet.Services.Savegame;

/// <summary>Has a small state that is kept on the device as JSON.</summary>
public interface ISerializer
{
    string Serialize();
    void Deserialize(string json);

    /// <summary>Turns what an older game has written into what <see cref="Deserialize"/> takes.</summary>
    /// <param name="gameVersion">The first part of the older game's version.</param>
    /// <param name="patchVersion">The second part.</param>
    string ConvertOldJson(string oldJson, int gameVersion, int patchVersion) => oldJson;
}
