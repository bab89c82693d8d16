/*
 * Checks that Colours.Read doubles the digits of short forms, moves a trailing alpha to the front
 * (#1238 becomes 0x88112233), ignores case and answers null to what it cannot read.
 */
using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Tests.Engine.Writing;

public sealed class ColoursTests
{
    [Theory]
    [InlineData("#123", 0xFF112233)]
    [InlineData("#1238", 0x88112233)]
    [InlineData("#2F6F8F", 0xFF2F6F8F)]
    [InlineData("#2f6f8f80", 0x802F6F8F)]
    [InlineData("RED", 0xFFFF0000)]
    [InlineData("#12345", null)]
    [InlineData("2F6F8F", null)]
    [InlineData("", null)]
    public void Colours_are_read_as_web_pages_write_them(string text, uint? colour) =>
        Assert.Equal(colour is { } known ? new SKColor(known) : null, Colours.Read(text));
}
