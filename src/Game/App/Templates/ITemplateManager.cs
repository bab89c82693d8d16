namespace Halvorn.Fennic.App.Templates;

/// <summary>Fetches the static data of the game from the server.</summary>
public interface ITemplateManager
{
    /// <summary>The service gets its set at each start.</summary>
    void RegisterTemplateProvider(ITemplateRequester requester);
}
