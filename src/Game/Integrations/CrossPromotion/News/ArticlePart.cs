namespace Halvorn.Fennic.Integrations.CrossPromotion.News;

/// <summary>A piece of an article: words with marks for the text widget, or a picture.</summary>
/// <param name="Picture">Its address; empty for words.</param>
/// <param name="Link">Where a click on the picture leads.</param>
/// <param name="IsVideo">The picture stands for a video.</param>
public sealed record ArticlePart(string Text, string Picture = "", string Link = "", bool IsVideo = false);
