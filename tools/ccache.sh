#!/bin/sh
# Runs the compiler through ccache. The old precompiled header must go before a new one is made: ccache would
# take it for one in use, look no further, and answer with the stale one.
for word; do
    case "$previous $word" in "-o "*.gch) rm -f "$word" ;; esac
    previous=$word
done
export CCACHE_SLOPPINESS=pch_defines,time_macros
exec ccache "$@"
