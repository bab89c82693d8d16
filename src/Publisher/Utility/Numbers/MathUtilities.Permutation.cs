namespace MarvetCore.Helper;

public static partial class MathUtilities
{
    /// <summary>Mixes up the numbers of a range, either by a formula or by a shuffled table.</summary>
    public sealed class Permutation
    {
        /// <summary>By a formula, which needs no memory for a long range.</summary>
        public Permutation(int length, RandomSequence sequence)
        {
            Len = length;
            Init = sequence.Range(0, length - 1);
            if (length < 5)
            {
                Mul = sequence.Range(1, length);
                return;
            }
            do Mul = sequence.Range(3, length - 1);
            while (GetGreatestCommonFactor(Mul, length) != 1);
        }

        /// <summary>By a table.</summary>
        /// <param name="ignore">Only tells that a table is wanted.</param>
        public Permutation(int length, int ignore)
        {
            Sequence = [.. Enumerable.Range(0, Math.Max(length, 0))];
            // Each place swaps with any other, so that not all orders are equally likely.
            for (var i = 0; i < length; i++) Swap(ref Sequence[i], ref Sequence[Dice.Shared.Next(length)]);
        }

        public int Init { get; init; }
        public int Len { get; init; }
        public int Mul { get; init; }
        public int[] Sequence { get; } = [];

        /// <summary>By the formula. A long range overflows and gives negative numbers too: ids are reckoned like that.</summary>
        public int GetPermutatedIndex(int i) => unchecked((Init + i) * Mul) % Len;

        /// <summary>By the table.</summary>
        public int GetPermutatedIndexAlt(int i) => Sequence[i];
    }

    /// <summary>Random numbers of one's own, which a seed makes repeatable.</summary>
    public sealed class RandomSequence
    {
        private readonly Random random;

        public RandomSequence() => random = new();
        public RandomSequence(int seed) => random = new(seed);

        public int Range(int min, int max) => random.Next(min, max);
        public float Range(float min, float max) => (float)(random.NextDouble() * (max - min) + min);
        public float NextDouble() => (float)random.NextDouble();
    }
}
