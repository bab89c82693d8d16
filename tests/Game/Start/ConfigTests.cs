/*
 * Checks how the service configuration is read from XML: which values are taken over, which
 * defaults fill the gaps, and how a faulty setting is reported.
 */
using Halvorn.Fennic.App.Start;

namespace Halvorn.Tests.Game.Start;

public sealed class ConfigTests
{
    /// <summary>
    /// Part of the texts that are otherwise complete, because a configuration without portal
    /// connections is refused, as the last case below shows. The {0} is plain text here and has to
    /// come through loading unchanged.
    /// </summary>
    private const string Rest = """
        <portalconnections endpoint="http://portal/{0}"><connection languageId="DE" appKey="k1"/><connection languageId="EN"/></portalconnections>
        """;

    private readonly ServiceConfig config = new();

    [Fact]
    public void What_the_file_says_counts_and_the_rest_has_usual_values()
    {
        config.LoadConfig($"""
            <config><maxRetries>5</maxRetries><cdn><baseurl>http://cdn/</baseurl></cdn><debug><extended>TRUE</extended></debug>{Rest}</config>
            """);
        var data = config.Config;
        // The file gives just the retries; 20 and 30 are defaults.
        Assert.Equal((5, 20, 30), (data.MaxRetries, data.Timeout, data.MaxTimeout));
        // GetValue takes the path of elements below the root, joined by slashes, and gives null
        // for a setting that the file lacks.
        Assert.Equal(["5", "http://cdn/", null], new[] { "maxRetries", "cdn/baseurl", "remote/endpoint" }.Select(config.GetValue));
        Assert.Equal((null, "http://cdn/"), (data.Remote.EndPoint, data.Cdn.BaseURL));
        // "TRUE" in capitals is read as true.
        Assert.Equal(new DebugData(false, "", true, false, false), data.Debug);
        // A connection without an appKey gets an empty one, not null.
        Assert.Equal([new("DE", "k1"), new("EN", "")], data.PortalConnectionDatas);
        Assert.Equal("http://portal/{0}", data.PortalEndpoint);
    }

    /// <summary>
    /// The message has to hold the path in quotes, so a nested setting is told with its parent.
    /// </summary>
    [Theory]
    [InlineData($"<config><timeout>soon</timeout>{Rest}</config>", "timeout")]
    [InlineData($"<config><debug><showlogin>maybe</showlogin></debug>{Rest}</config>", "debug/showlogin")]
    [InlineData("<config></config>", "portalconnections")]
    public void A_wrong_setting_is_named(string text, string setting) =>
        Assert.Contains($"\"{setting}\"", Assert.Throws<FormatException>(() => config.LoadConfig(text)).Message);
}
