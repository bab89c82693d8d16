using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Calls;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Templates;

/// <summary>The server's service "templates".</summary>
public sealed class TemplateService : BaseService
{
    public TemplateService(IRemoteServices remoting) : base(remoting, "templates") => getTemplates = new(this, "getTemplates");

    /// <summary>Answers with one value for each set, in the order in which they were asked for.</summary>
    public MvtJsonCall<List<JToken?>> getTemplates { get; }

    public void GetTemplates(List<ITemplateRequest> requests) => getTemplates.Send(requests);
}
