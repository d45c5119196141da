/*
 * Lends a closed walk the final entry it lacks, as a view over the given list instead of a copy.
 * The walker wraps a path in it only when the path is closed and its ends do not match yet.
 */
namespace VantoVectorGraphics;

public sealed partial class PathDistanceForwardIterator
{
    // Shows a path with its first entry once more at the end. It can only be counted and read by index.
    private sealed class BezierLoop(IList<BezierPathSegment> openPath) : IList<BezierPathSegment>
    {
        public int Count => openPath.Count + 1;

        public bool IsReadOnly => true;

        public BezierPathSegment this[int index]
        {
            // With 3 entries the count is 4: indexes 0 to 2 pass straight through and 3 gives
            // entry 0.
            get => openPath[index == openPath.Count ? 0 : index];
            set => throw new NotSupportedException();
        }

        public void Add(BezierPathSegment item) => throw new NotSupportedException();
        public void Clear() => throw new NotSupportedException();
        public bool Contains(BezierPathSegment item) => throw new NotSupportedException();
        public void CopyTo(BezierPathSegment[] array, int arrayIndex) => throw new NotSupportedException();
        public int IndexOf(BezierPathSegment item) => throw new NotSupportedException();
        public void Insert(int index, BezierPathSegment item) => throw new NotSupportedException();
        public bool Remove(BezierPathSegment item) => throw new NotSupportedException();
        public void RemoveAt(int index) => throw new NotSupportedException();
        /// <summary>
        /// A foreach or LINQ query over the walker's segments compiles but can fail here, so loop
        /// by index.
        /// </summary>
        public IEnumerator<BezierPathSegment> GetEnumerator() => throw new NotSupportedException();
        IEnumerator IEnumerable.GetEnumerator() => throw new NotSupportedException();
    }
}
