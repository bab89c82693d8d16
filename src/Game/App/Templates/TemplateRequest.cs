using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.WebServices;
using Halvorn.Fennic.Ui.Loading;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Templates;

/// <summary>Asks for a set and reads it as a <typeparamref name="T"/>.</summary>
public sealed class TemplateRequest<T> : ITemplateRequest
{
    private readonly SetTemplate<T> handler;

    public TemplateRequest(SetTemplate<T> handler, string service, string method)
    {
        (this.handler, Service, Method) = (handler, service, method);
        Bus.Publish(new UpdateLoadingScreenMessage(method, this));
    }

    public string Service { get; }
    public string Method { get; }

    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    public void ProcessResult(JToken? result)
    {
        handler(RemoteServices.Converter.DeserializeObject<T>(result?.ToString(Formatting.None) ?? "null")!, false);
        Bus.Publish(new UpdateLoadingScreenMessage(Method, this, finished: true));
    }
}
