using Marvet.Services.Core;

namespace Halvorn.Fennic.Integrations;

/// <summary>Asks the player whether videos may be chosen by interest.</summary>
public sealed class AdConsentService : IService;
