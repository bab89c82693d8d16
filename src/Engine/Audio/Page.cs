namespace Halvorn.Engine.Audio;

/// <summary>A piece of a take in memory. Whoever plays it says what he wants next, and finds it there a little later.</summary>
internal sealed class Page
{
    /// <summary>In moments: about a fifth of a second.</summary>
    public const int Length = 8192;

    private readonly Lock gate = new();

    /// <summary>One moment more, for what lies between the last one and the next page.</summary>
    private readonly short[] samples = new short[2 * (Length + 1)];

    private Piece? wanted;
    private bool asked;
    private volatile bool there;

    /// <summary>It has been read. Until then the samples are those of something else.</summary>
    public bool There => there;

    public ReadOnlySpan<short> Samples => samples;

    /// <param name="piece">None if nothing is needed any more.</param>
    public void Want(Piece? piece)
    {
        lock (gate)
        {
            (wanted, there) = (piece, false);
            if (asked || piece is null) return;
            asked = true;
        }
        PageReader.Ask(this);
    }

    /// <summary>Reads what is wanted, and again if that has changed meanwhile.</summary>
    public void Read()
    {
        Piece? read = null;
        while (true)
        {
            lock (gate)
            {
                if (read == wanted)
                {
                    (there, asked) = (read is not null, false);
                    return;
                }
                read = wanted;
            }
            if (read is { } piece) piece.Take.Read(piece.First, piece.Loops, samples);
        }
    }

    /// <param name="First">The moment with which it begins.</param>
    /// <param name="Loops">After the end of the take comes its beginning.</param>
    public readonly record struct Piece(Take Take, int First, bool Loops);
}
