using Marvet.Services.Core;

namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>How a service asks about itself.</summary>
public static class SDKConsentServiceExtension
{
    extension(IConsentService service)
    {
        /// <summary>The player allows it to track him.</summary>
        public bool HasConsent => ServiceManager.GetService<SDKConsentService>().HasUserAllowedToTrack(service.Identifier);

        /// <summary>Null where he has not answered.</summary>
        public bool? HasConsentNullable => ServiceManager.GetService<SDKConsentService>().HasUserAllowedToTrackNullable(service.Identifier);
    }
}
