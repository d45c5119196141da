/*
 * Starts a code profile three times over one cache folder, each time with code the process has not
 * yet run. The second start must read the one file left behind without an info entry.
 */
using System.IO;

namespace Engine.Tests;

public sealed class CodeProfileTests : GameTest
{
    [Fact]
    public void A_start_leaves_one_list_for_the_next_which_refuses_it_if_it_is_damaged()
    {
        // With one core the runtime keeps no list.
        if (Environment.ProcessorCount < 2) return;

        Start(() => new Queue<(byte, Rect)>().TrimExcess());
        var file = Assert.Single(Directory.GetFiles(AppFolders.Cache));
        Start(() => new Queue<(short, Rect)>().TrimExcess());
        Assert.Empty(TakeInfos());

        var bytes = File.ReadAllBytes(file);
        // Only the last byte changes, so the file still has its full length.
        bytes[^1]++;
        File.WriteAllBytes(file, bytes);
        Start(() => new Queue<(long, Rect)>().TrimExcess());
        Assert.Contains("damaged", Assert.Single(TakeInfos()));

        static void Start(Action newCode)
        {
            using (new CodeProfile(AppFolders.Cache)) newCode();
        }
    }
}
