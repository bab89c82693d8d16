namespace Halvorn.Fennic.App.Templates;

/// <summary>A service that needs a set of static data before it starts.</summary>
public interface ITemplateRequester
{
    /// <summary>A new request for each start.</summary>
    ITemplateRequest GetRequest();
}
