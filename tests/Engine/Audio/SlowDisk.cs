namespace Halvorn.Tests.Engine.Audio;

/// <summary>A file on a disk that sometimes doesn't answer for a while.</summary>
internal sealed class SlowDisk : MemoryStream
{
    private readonly ManualResetEventSlim awake = new(true);

    public void Halt() => awake.Reset();

    public void GoOn() => awake.Set();

    public override int Read(Span<byte> buffer)
    {
        awake.Wait();
        return base.Read(buffer);
    }

    protected override void Dispose(bool disposing)
    {
        awake.Set();
        base.Dispose(disposing);
    }
}
