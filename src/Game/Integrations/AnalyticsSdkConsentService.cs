using Marvet.Services.Core;

namespace Halvorn.Fennic.Integrations;

/// <summary>Asks the player whether the analysis service may count what he does.</summary>
public sealed class AnalyticsSdkConsentService : IService;
