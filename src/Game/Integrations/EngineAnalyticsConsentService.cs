using Marvet.Services.Core;

namespace Halvorn.Fennic.Integrations;

/// <summary>Asks the player whether the engine may count what he does.</summary>
public sealed class EngineAnalyticsConsentService : IService;
