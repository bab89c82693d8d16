/*
 * Receives the payment configuration as a template, keeps it and tells its listeners. Configure
 * has to run before the template arrives, because the payment server's address is resolved against
 * the endpoint set there. Until the template comes, both lists are empty and MainUrl is null.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Templates;

namespace Halvorn.Fennic.Economy.Packages;

/// <inheritdoc cref="IPaymentConfigService"/>
public sealed class PaymentConfigService : IPaymentConfigService, ITemplateRequester, IConfigurable
{
    private GetPaymentPrototypesResponse config = new();
    private Uri? server;

    public event Action? ConfigReceived;

    /// <summary>
    /// Absolute once it is set: "/pay" is joined to the endpoint's host, while a full address keeps
    /// its own.
    /// </summary>
    public string? MainUrl { get; private set; }
    public IReadOnlyList<VOPaymentPackage> Packages => config.Packages;
    public IReadOnlyList<VOFirstPaymentItem> FirstPaymentItems => config.FirstPaymentItems;

    public ITemplateRequest GetRequest() => new TemplateRequest<GetPaymentPrototypesResponse>(OnConfig, "Payment", "getPaymentPrototypes");

    void IConfigurable.Configure(IConfig config) => server = new(config.GetValue("remote/endpoint")!);

    private void OnConfig(GetPaymentPrototypesResponse received, bool loadedFromCache)
    {
        // The server may have another address than when this was kept.
        (config, MainUrl) = (received, new Uri(server!, received.MainUrl).AbsoluteUri);
        // Raised last, so that listeners already find the new packages and address.
        ConfigReceived?.Invoke();
    }
}
