namespace Halvorn.Fennic.Integrations.CrossPromotion.WebPage;

/// <summary>Installations, as the server and the preferences hold them.</summary>
public sealed record CrossPromotionInstallations(List<CrossPromotionInstallation> Data);
