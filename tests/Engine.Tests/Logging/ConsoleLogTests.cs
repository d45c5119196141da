/*
 * Replaces the error stream with a writer that throws, and checks that logging a warning neither
 * throws nor loses the entry.
 */
using System.IO;
using System.Text;

namespace Tests.Logging;

public sealed class ConsoleLogTests : GameTest
{
    [Fact]
    public void A_terminal_that_was_closed_does_not_stop_whoever_logs()
    {
        var console = Console.Error;
        using var log = new ConsoleLog();
        Console.SetError(new ClosedTerminal());
        try
        {
            Log.Warning("A character cannot be read.");
        }
        finally
        {
            Console.SetError(console);
        }

        Assert.Single(TakeWarnings());
    }

    private sealed class ClosedTerminal : TextWriter
    {
        public override Encoding Encoding => Encoding.UTF8;

        /// <summary>
        /// TextWriter's string overloads end up here one character at a time, so text written to
        /// the log's stream fails.
        /// </summary>
        public override void Write(char value) => throw new IOException("Input/output error");
    }
}
