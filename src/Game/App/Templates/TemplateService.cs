/*
 * Sends lists of template requests through one call bound to the server's service; GetTemplates
 * returns nothing, and the answer belongs to that call as a TemplateRequestResult.
 */
using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Calls;

namespace Halvorn.Fennic.App.Templates;

/// <summary>The server's service "templates".</summary>
public sealed class TemplateService : BaseService
{
    public TemplateService(IRemoteServices remoting) : base(remoting, "templates") => getTemplates = new(this, "getTemplates");

    public MvtJsonCall<TemplateRequestResult> getTemplates { get; }

    public void GetTemplates(List<ITemplateRequest> requests) => getTemplates.Send(requests);
}
